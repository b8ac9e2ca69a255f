/*
 * Holds what one part's XML document says, for the code that builds and shows parts. The
 * constructor lets DocumentFields.Read fill the fields marked with StandsIn, then reads the
 * launched units, and last corrects values that do not fit the kind of part. Those corrections
 * depend on partType and partSub, so they have to follow the read. Skills and characteristics are
 * kept as XML elements for other loaders to interpret. The computed properties at the end rely on
 * the corrected values.
 */
using System.Xml;

public partial class PartDefine
{
    /// <summary>One part.</summary>
    public class Item
    {
        [HasAsset(typeof(Sprite), "GUI/PartIcon")]
        [HasAsset(typeof(Sprite), "GUI/UnitIcon", when = nameof(partType), value = PartType.MainFrame)]
        [HasText("MainFrame", when = nameof(partType), value = PartType.MainFrame)]
        [HasText("MainFrameDefaultUnitAgent", when = nameof(partType), value = PartType.MainFrame)]
        [HasText("Weapon", when = nameof(partType), value = PartType.Weapon)]
        [HasText("ShieldGen", when = nameof(partType), value = PartType.ShieldGen)]
        [HasText("Module", when = nameof(partType), value = PartType.Module)]
        [HasText("ModuleHeroTitle", when = nameof(partSub), value = PartSub.ModuleHero)]
        public string name;

        public readonly XmlDocument doc;

        /// <summary>Below 0: each part made from it gets its quality, and affixes by chance.</summary>
        [StandsIn] public int quality = -1;

        /// <summary>
        /// The document calls this "type". The second argument of StandsIn gives the name to look
        /// for where it differs from the field's own, and the first gives the element, "" being the
        /// root.
        /// </summary>
        [StandsIn("", "type")] public PartType partType;
        [StandsIn("", "sub")] public PartSub partSub;
        [StandsIn("", "sub2")] public string partSub2 = "";
        [StandsIn, RefersTo(typeof(InfoPartSet))] public string partSet = "";

        /// <summary>One of <see cref="PositionCategory"/>.</summary>
        [StandsIn, HasAsset(typeof(Sprite), "GUI/CommonIcon/PositionCategoryIcon")]
        public string positionCategory = "Error";

        /// <summary>
        /// Several flags are parted by '|', as in "A|B". The initial value is one empty text, not
        /// an empty array.
        /// </summary>
        [StandsIn(separator = '|')] public string[] positionFlag = [""];

        /// <summary>The player must hold it to get the part by chance.</summary>
        [StandsIn] public string package = "";

        [StandsIn] public bool bookShow = true;

        /// <summary>How often chance picks the part; hulls are never picked.</summary>
        [StandsIn] public float weight = 1;

        [StandsIn] public int cLevelRequire, playerLevelRequire;

        [StandsIn("Generic")] public int baseValue = 100;
        [StandsIn("Generic")] public int genericScore = -1;
        [StandsIn("Generic")] public int militarySupplyCostBase, militarySupplyCostLevelUp;

        /// <summary>The only hulls that take the part; null for all.</summary>
        [StandsIn("Generic"), RefersTo(typeof(PartDefine))] public string[]? limitMainFrame;

        public int powerCost;

        [StandsIn("Misc")] public string descTextKey = "";
        [StandsIn("Misc")] public string heroTitle = "";

        [StandsIn("Info")] public UnitSimType unitSimType;
        [StandsIn("Info")] public ModuleType moduleType;
        [StandsIn("Info")] public DamageType damageType;

        [StandsIn("ModelRef", "name"), RefersTo(typeof(InfoModel))] public string modelRefName = "";
        [StandsIn("ModelRef", "scale")] public float modelRefScale;
        [StandsIn("ModelRef", "color")] public Color modelRefColor;
        /// <summary>
        /// The constructor sets this to the part's name before the document is read, so an Icon
        /// element only has to be written where the picture differs.
        /// </summary>
        [StandsIn("Icon", "name"), HasAsset(typeof(Sprite), "GUI/PartIcon")] public string icon;

        // For those who load the values, skills and characteristics of parts.
        [StandsIn("Info", names = "@bullet"), RefersTo(typeof(InfoBullet))] public XmlElement? nodeInfo;
        [StandsIn("StatPoint")] public XmlElement? nodeStatPoint;
        [StandsIn("FixSkillList", names = "Skill/@name"), RefersTo(typeof(InfoSkill))] public XmlElement? nodeFixSkillList;
        [StandsIn("StarUpUnlockSkillList", names = "Skill/@name"), RefersTo(typeof(InfoSkill))] public XmlElement? nodeStarUpUnlockSkillList;
        [StandsIn("FixCharList", names = "Characteristic/@name"), RefersTo(typeof(CharType)), HasText("Char")] public XmlElement? nodeFixCharList;
        [StandsIn("FlawCharList", names = "Characteristic/@name"), RefersTo(typeof(CharType)), HasText("Char")] public XmlElement? nodeFlawCharList;
        [StandsIn("StarUpUnlockCharList", names = "Characteristic/@name"), RefersTo(typeof(CharType)), HasText("Char")] public XmlElement? nodeStarUpUnlockCharList;
        [StandsIn("CaptainSkillList", names = "Skill/@name"), RefersTo(typeof(InfoSkill))] public XmlElement? nodeCaptainSkillList;
        [StandsIn("CaptainCharList", names = "Characteristic/@name"), RefersTo(typeof(CharType)), HasText("Char")] public XmlElement? nodeCaptainCharList;
        /// <summary>
        /// Belongs to the same FixSkillList element that nodeFixSkillList keeps whole.
        /// </summary>
        [StandsIn("FixSkillList")] public bool disableInstructionSkill;

        /// <summary>What the part launches; null for nothing.</summary>
        public readonly UnitCreate[]? unitCreates;

        /// <summary>
        /// Unit names in the order of unitCreates, and null whenever that is null.
        /// </summary>
        public readonly string[]? createUnitNames;

        public Item(string name, XmlDocument doc)
        {
            // The name comes first because it is also the initial icon, which the read below may
            // replace, and because Alone puts it in its error message.
            this.name = icon = name;
            this.doc = doc;
            var root = doc.DocumentElement!;
            // Fills partType, partSub and damageType, which the checks below test. Moved behind
            // them, they would see only initial values.
            DocumentFields.Read(root, this, name);
            unitCreates = UnitCreate.ReadAll(root, defaultOffset: 3);
            createUnitNames = unitCreates?.Select(u => u.unitName).ToArray();
            // Captain lists count for hero modules only. For other parts they are dropped even if
            // the document has them, so later loaders find null.
            if (partSub != PartSub.ModuleHero)
                nodeCaptainSkillList = nodeCaptainCharList = null;
            // Real is checked first and so wins over Mine: Real combined with Mine becomes Real in
            // the inner call, and the outer one finds no Mine left. Each rule needs the exact
            // value afterwards, as isSim compares damageType with Mine by equality, not by flag.
            // Other part types keep their combination.
            if (partType == PartType.Weapon)
                damageType = Alone(Alone(damageType, DamageType.Real), DamageType.Mine);
        }

        /// <summary>
        /// Null when nothing is launched. The ?. covers only null, and [0] throws on an empty
        /// array, so "no units" has to stay null.
        /// </summary>
        public string? createUnitName => createUnitNames?[0];

        public bool isCarrier => partSub is PartSub.ModuleCarrierLight or PartSub.ModuleCarrierHeavy;

        /// <summary>For work away from battle.</summary>
        public bool isSim => partType == PartType.Weapon ? damageType == DamageType.Mine : partType == PartType.Module && moduleType == ModuleType.Sim;

        // Real damage and mining know no armour, so nothing can be combined with them.
        private DamageType Alone(DamageType all, DamageType type)
        {
            // A value without the type, or with nothing but the type, passes unchanged. Otherwise
            // the error is logged and the value cut down to that type, so the part still loads.
            if (!all.HasFlag(type) || all == type)
                return all;
            VaelLog.Error($"PartDefine: {type} damageType must be alone. 不要配置包含{type}类型的组合伤害类型: {name}");
            return type;
        }
    }
}
