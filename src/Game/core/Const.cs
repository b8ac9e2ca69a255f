/// <summary>Names of sorting layers and tags, drawing orders and limits that hold for the whole game.</summary>
public static class Const
{
    public const int VaelMessageNamepace_Default_0 = 0;
    /// <summary>
    /// BattleRecordDispatcher.NS takes its value from here.
    /// </summary>
    public const int VaelMessageNamepace_Battle_1 = 1;

    /// <summary>
    /// Constants are copied into the code that uses them when it is compiled, so after a change
    /// here the assemblies that use them must be built anew.
    /// </summary>
    public const string Tag_ChildrenEffectNode = "ChildrenEffectNode";
    public const string Tag_ChildrenEffectNodeFlame = "ChildrenEffectNode-Flame";
    public const string Tag_ModelSub = "ModelSub";
    public const string Tag_Effect = "Effect";
    public const string Tag_Flyer = "Flyer";
    public const string Tag_Unit = "Unit";
    public const string Tag_Part = "Part";
    public const string Tag_Shield = "Shield";
    public const string Tag_Slot = "Slot";
    public const string Tag_FirePoint = "FirePoint";
    public const string Tag_ChildModel = "ChildModel";

    // A unit has this many orders for itself; the others count from its first one.
    public const int SortingOrder_UnitRange = 100;
    /// <summary>
    /// Added to the first order of a unit: one that starts at 300 draws parts at 320, effects at
    /// 330 and its shield at 350. An offset of 100 or more would leave the unit's own range.
    /// </summary>
    public const int SortingOrder_Part = 20;
    public const int SortingOrder_Effect = 30;
    public const int SortingOrder_Shield = 50;

    public const int PREFAB_UNIT_ID = 99999;
    /// <summary>
    /// Far enough below the int limit of 2147483647 that four such numbers can be added, giving
    /// 2048000000, while a fifth overflows.
    /// </summary>
    public const int DamageMaxValue = 512000000;
    /// <summary>
    /// An eighth of DamageMaxValue: 33 of these add up within an int, 34 do not.
    /// </summary>
    public const int MaxValue = 64000000;

    // Degrees that make no difference: for what turns as it likes, and for what has mass.
    public const float FLOAT_DIFF_TUNE = 0.001f;
    /// <summary>
    /// Ten times as coarse: a difference of 0.005 degrees still counts under FLOAT_DIFF_TUNE but
    /// not here.
    /// </summary>
    public const float FLOAT_DIFF_ANGLE = 0.01f;

    // Sorting layers, from back to front as in content/SortingLayers.txt.
    public const string SortingLayerName_Background = "Background";
    public const string SortingLayerName_BackgroundBase = "BackgroundBase";
    public const string SortingLayerName_BackgroundUI = "BackgroundUI";
    public const string SortingLayerName_UnderEffect = "UnderEffect";
    public const string SortingLayerName_UnitWreckage = "UnitWreckage";
    public const string SortingLayerName_BaseUnit = "BaseUnit";
    public const string SortingLayerName_UnderUnit = "UnderUnit";
    public const string SortingLayerName_Unit = "Unit";
    public const string SortingLayerName_AboveUnit = "AboveUnit";
    public const string SortingLayerName_HighUnit = "HighUnit";
    public const string SortingLayerName_Flyer = "Flyer";
    public const string SortingLayerName_Halo = "Halo";
    public const string SortingLayerName_Effect = "Effect";
    public const string SortingLayerName_UIInGame = "UIInGame";

    /// <summary>
    /// Looked up at run time, so the ids can't be constants. Reading a constant of this class does
    /// not run the static constructor; the first read of one of these ids does, and all of them are
    /// fixed from then on.
    /// </summary>
    public static readonly int SortingLayerId_Background;
    public static readonly int SortingLayerId_BackgroundBase;
    public static readonly int SortingLayerId_BackgroundUI;
    public static readonly int SortingLayerId_UnderEffect;
    public static readonly int SortingLayerId_UnitWreckage;
    public static readonly int SortingLayerId_BaseUnit;
    public static readonly int SortingLayerId_UnderUnit;
    public static readonly int SortingLayerId_Unit;
    public static readonly int SortingLayerId_AboveUnit;
    public static readonly int SortingLayerId_HighUnit;
    public static readonly int SortingLayerId_Flyer;
    public static readonly int SortingLayerId_Halo;
    public static readonly int SortingLayerId_Effect;
    public static readonly int SortingLayerId_UIInGame;

    static Const()
    {
        // Each id needs its line here: a layer added above without one compiles and keeps id 0. If
        // a lookup throws, the type stays unusable and each later read of an id throws
        // TypeInitializationException.
        SortingLayerId_Background = SortingLayers.Id(SortingLayerName_Background);
        SortingLayerId_BackgroundBase = SortingLayers.Id(SortingLayerName_BackgroundBase);
        SortingLayerId_BackgroundUI = SortingLayers.Id(SortingLayerName_BackgroundUI);
        SortingLayerId_UnderEffect = SortingLayers.Id(SortingLayerName_UnderEffect);
        SortingLayerId_UnitWreckage = SortingLayers.Id(SortingLayerName_UnitWreckage);
        SortingLayerId_BaseUnit = SortingLayers.Id(SortingLayerName_BaseUnit);
        SortingLayerId_UnderUnit = SortingLayers.Id(SortingLayerName_UnderUnit);
        SortingLayerId_Unit = SortingLayers.Id(SortingLayerName_Unit);
        SortingLayerId_AboveUnit = SortingLayers.Id(SortingLayerName_AboveUnit);
        SortingLayerId_HighUnit = SortingLayers.Id(SortingLayerName_HighUnit);
        SortingLayerId_Flyer = SortingLayers.Id(SortingLayerName_Flyer);
        SortingLayerId_Halo = SortingLayers.Id(SortingLayerName_Halo);
        SortingLayerId_Effect = SortingLayers.Id(SortingLayerName_Effect);
        SortingLayerId_UIInGame = SortingLayers.Id(SortingLayerName_UIInGame);
    }
}
