using System.Globalization;

/// <summary>Rocks with ore: some from the begin, and more ahead of the digger while he works.</summary>
[ParamNames(typeof(SimpleUnitDefine))]
public class BattleEventMineGenerate : BattleEvent
{
    private const float HalfWidth = 30, FirstY = 20, FirstDepth = 50, Ahead = 50, Depth = 15;

    /// <summary>A rock that would lie under a ship is drawn again, so often at most. Its own radius keeps clear of the hull.</summary>
    private const int Draws = 8;

    private const float Gap = 5;

    private readonly List<KeptUnit> _mines = [];
    private string[] _names = [];
    private float _interval, _timer;
    private int _least, _most, _limit, _unitLevel, _unitStar;
    private string? _style;

    public override bool OnBattlePrecreate()
    {
        for (var left = VaelRandom.Range(_limit / 2, _limit + 1); left > 0; left--)
            Create(FirstY, FirstDepth, BattleUnitCreator.CreateMineUnitBeforeBattleStart);
        return true;
    }

    public override void OnBattleUpdate()
    {
        _timer -= GameTime.deltaTime;
        if (_timer > 0)
            return;
        _timer += _interval;

        // Those that still appear count, too.
        _mines.RemoveAll(static mine => mine.Live()?.isInvalid != false);

        // Ahead of the foremost one that can dig, or of all when none can: a digger would never reach what lies ahead of a faster ship.
        var front = UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer).MaxBy(static ship => (ship.hasMineWeapon, ship.position.Y));
        if (front == null)
            return;
        for (var left = VaelRandom.Range(_least, _most + 1); left > 0 && _mines.Count < _limit; left--)
            Create(front.position.Y + Ahead, Depth, BattleUnitCreator.CreateMineUnit);
    }

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        var fields = param.Split(',');
        _names = fields[0].Split('|');
        _interval = float.Parse(fields[1], CultureInfo.InvariantCulture);
        _least = Whole(2, 0);
        _most = Whole(3, 0);
        _limit = Whole(4, 0);
        _unitLevel = Whole(5, 0) is > 0 and var level ? level : unitLevel;
        _unitStar = Whole(6, -1) is >= 0 and var star ? star : unitStar;
        _style = fields.ElementAtOrDefault(7);

        // The first four are a must.
        int Whole(int at, int otherwise) => at < 5 || at < fields.Length ? int.Parse(fields[at], CultureInfo.InvariantCulture) : otherwise;
    }

    private void Create(float y, float depth, Func<string, int, int, Vector3, float, string?, Unit?> create)
    {
        var place = Vector3.Zero;
        for (var draw = 0; draw == 0 || draw < Draws && IsUnderShip(place); draw++)
            place = new Vector3(VaelRandom.Range(-HalfWidth, HalfWidth), VaelRandom.Range(y, y + depth), 0);
        var name = _names[VaelRandom.Range(0, _names.Length)];
        var made = create(name, _unitLevel, _unitStar, place, VaelRandom.Range(0, 360), _style);
        if (made != null)
            _mines.Add(new KeptUnit(made));
    }

    /// <summary>It could neither move nor be mined around.</summary>
    private static bool IsUnderShip(Vector3 place)
    {
        foreach (var ship in UnitManager.allUnits)
            if (ship != null && ship.isLvLarge && !ship.isMine && (ship.position - place).Length() < ship.boundRadius + Gap)
                return true;
        return false;
    }
}
