using System.Xml.Serialization;

/// <summary>The challenge levels of missions, from 0 to 100. Rewards grow with them.</summary>
[XmlRoot("CLevel")]
public class ConfigCLevel : ConfigTable<ConfigCLevel>
{
    public VaelXmlLinearCompute Mission, Endless, GoodLuckPlayerBaseLevel;
    public CLevelRange HighRandomReward;
    public CLevelRangeTopAdd CruiseGuerrilla, CruiseNormal, CruiseBoss, CruisePVP;

    public struct CLevelRange
    {
        [XmlAttribute] public int bottom, top;
    }

    public struct CLevelRangeTopAdd
    {
        [XmlAttribute] public int bottom, topAdd, top;
    }

    public static int Get_MissionCLevel(int missionId, int diffcult) => AtMost100(_.Mission.Get(missionId, diffcult));
    public static int Get_EndlessCLevel(int missionId) => AtMost100(_.Endless.Get(missionId));
    public static int Get_GoodLuckPlayerBaseLevel(IPlayerHoldings? player = null) =>
        AtMost100(_.GoodLuckPlayerBaseLevel.Get((player ?? SignedInPlayer.inst).playerBase.level));

    public static int GetRandom() => VaelRandom.Range(0, ConstCore.MaxCLevel);

    public static int GetRandom_HighReward() =>
        Math.Clamp(VaelRandom.Range(_.HighRandomReward.bottom, _.HighRandomReward.top), 0, ConstCore.MaxCLevel);

    public static int GetRandom_Shop() => GetRandom_HighReward();

    private static int AtMost100(float level) => (int)Math.Min(level, ConstCore.MaxCLevel);
}
