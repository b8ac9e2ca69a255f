using System.Globalization;

/// <summary>Rocks and wrecks far below, some in each cell of a grid, so that the field is never empty.</summary>
public class BattleEventDynimacBackgroundObject : BattleEvent
{
    private const float StartX = -80, EndX = 80;

    private string[] _names = [];
    private BattleObjectLayer _layer;
    private float _startY, _endY, _cellSize;
    private int _least, _most, _faction;
    private string? _style;

    public override void OnBattleEntered()
    {
        for (var x = StartX; x <= EndX + 0.01f; x += _cellSize)
            for (var y = _startY; y <= _endY + 0.01f; y += _cellSize)
                for (var left = VaelRandom.RangeInt(_least, _most + 1); left > 0; left--)
                    Create(x, y);
    }

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        var fields = param.Split(',');
        _names = fields[0].Split('|');
        _layer = fields[1] == "VeryFar" ? BattleObjectLayer.VeryFar : BattleObjectLayer.Far;
        _startY = Number(2);
        _endY = Number(3);
        _cellSize = Number(4);
        _least = Whole(5);
        _most = Whole(6);
        if (_cellSize <= 0)
            throw new FormatException($"cells of size {_cellSize} have no end");
        if (fields.Length > 7)
            _faction = Whole(7);
        _style = fields.ElementAtOrDefault(8);

        float Number(int at) => float.Parse(fields[at], CultureInfo.InvariantCulture);
        int Whole(int at) => int.Parse(fields[at], CultureInfo.InvariantCulture);
    }

    private void Create(float x, float y)
    {
        var place = new Vector3(x + _cellSize * VaelRandom.Value(), y + _cellSize * VaelRandom.Value(), 0);
        var (angle, name) = (VaelRandom.RangeInt(0, 360), _names[VaelRandom.RangeInt(0, _names.Length)]);
        BattleObjectManager.CreateObject(_layer, name, _faction, _style, place, angle, true, made =>
            BattleEventObject.Scale(made, _layer == BattleObjectLayer.VeryFar ? ViewRandom.Range(0.4f, 0.7f) : ViewRandom.Range(0.8f, 1)));
    }
}
