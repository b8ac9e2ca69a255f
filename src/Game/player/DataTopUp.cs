/// <summary>What the player bought: contracts and the VIP level that comes of it.</summary>
public class DataTopUp
{
    public int vipLevel;
    public bool contract1;
    public bool contract2;
}
