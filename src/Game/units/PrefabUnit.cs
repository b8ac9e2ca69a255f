/// <summary>A ready-made ship.</summary>
public class PrefabUnit : AssembleUnit
{
    public string prefabUnitName = "";
    public override int score => player.prefabUnits.Get(prefabUnitName)?.GetScore() ?? 0;

    public void Init(PlayerData player, string prefabUnitName, int level, int star, Unit? creator, UnitHideFlag hiddenFlag)
    {
        this.player = player;
        unitClass = UnitClass.Prefab;
        this.prefabUnitName = prefabUnitName;
        this.creator = creator;
        var design = player.prefabUnits.GetOrCreate(player, prefabUnitName, level, star)
            ?? throw new InvalidDataException($"there is no ready-made ship {prefabUnitName}");
        Assemble(design, InfoFaction.GetDefaultStyle(faction), hiddenFlag);
        unitName = prefabUnitName;

        // One design serves all of its name on a side, so a second level is a mistake of whoever plans the battle.
        if (level > 0 && star >= 0 && (level, star) != (design.level, design.star))
        {
            VaelLog.Warning("当前在一个player中，prefabUnit的等级和星级应该是唯一的");
            SetLevel(level, star);
        }
    }

    public void SetLevel(int level, int star)
    {
        if (rootPart == null || (rootPart.levelBase, rootPart.star) == (level, star))
            return;
        foreach (var part in allParts)
        {
            part.levelBase = level;
            part.star = star;
        }

        Recalc();
    }
}
