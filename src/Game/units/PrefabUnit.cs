/// <summary>A ready-made ship.</summary>
public class PrefabUnit : AssembleUnit
{
    public string prefabUnitName = "";
    public override int score => 0;

    public void Init(PlayerData player, string prefabUnitName, int level, int star, Unit? creator, UnitHideFlag hiddenFlag) { }

    public void SetLevel(int level, int star) { }
}
