/// <summary>Where a player stands in the arena, where five ships meet five, and what he may do there today. The game and its server count alike.</summary>
public class ArenaRecord(DataPlayerState state, DateTime now)
{
    /// <summary>In the list of missions and in the names of offers.</summary>
    public const string Kind = "Arena";

    /// <summary>The place, the battles of the day, and that day. The other state holds the Monday of the last pay.</summary>
    public const string State = "Arena", PayState = "ArenaPay";

    public const int MostShips = 5;

    private static InfoRankRewardList? _pay;

    /// <summary>As the game knows it. Before the player's data are there he has no place.</summary>
    public static ArenaRecord own => new(ZTWorldData.scStates.Get(State, errorWhenMiss: false) ?? new(), VaelNetworkTime.time);

    /// <summary>The fleets that hold the places, the first one first.</summary>
    public static List<InfoMissionList.Mission> rivals => InfoMission.GetMissionList(Kind) ?? [];

    public static int tonnageLimit => ConfigP5v5._.TonnageLimitBase;
    public static int tonnageNeeded => Math.Max(1, ConfigP5v5._.TonnageMinRequire);     // nobody sends no ship

    /// <summary>The day begins when the arena opens.</summary>
    public DateTime day => now.AddHours(-ConfigP5v5._.DailyRefreshHour).Date;

    /// <summary>0 for nobody who has a place.</summary>
    public int place => state.valueInt;

    /// <summary>He has never fought there, not even in vain.</summary>
    public bool isNew => place == 0 && state.valueStr == "";

    public int battlesToday => state.valueTime == day ? TextValue.Int(state.valueStr) : 0;
    public int freeBattles => Math.Max(0, ConfigP5v5._.DailyBattleCount - battlesToday);

    /// <summary>Bonds for the next battle, which may be free; -1 when there is none today.</summary>
    public int price => freeBattles > 0 ? 0 : ConfigP5v5._.ExtraBattleCountBillCost.Skip(battlesToday - ConfigP5v5._.DailyBattleCount).FirstOrDefault(-1);

    /// <summary>Who holds the next place. The first one is challenged by nobody better, and fights for the points.</summary>
    public InfoMissionList.Mission rival => rivals.Where(fleet => place == 0 || fleet.id < place).MaxBy(fleet => fleet.id) ?? rivals[0];

    /// <summary>What a place is worth each week.</summary>
    public static InfoReward[] GetPay(int place)
    {
        if (_pay is null)
            InfoRankRewardList.Init(all => _pay = all);
        return _pay?.Find(pay => pay.rank == place)?.rewards ?? [];
    }

    /// <summary>In tons.</summary>
    public static int GetTonnage(DataCustomUnit ship) => PartDefine.GetMilitarySupplyCost(ship.GetMainFrameName(), ship.GetLevel()) / 100;

    public void CountBattle() => (state.valueStr, state.valueTime) = ($"{battlesToday + 1}", day);

    public void Win(int place) => state.valueInt = this.place == 0 ? place : Math.Min(place, this.place);
}
