/// <summary>A ready-made ship.</summary>
public class PrefabUnit : AssembleUnit
{
    public string prefabUnitName = "";
    public override int score => 0;

    public void SetLevel(int level, int star) { }
}
