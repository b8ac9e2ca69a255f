using System.Globalization;

/// <summary>Scenery: "Hulk,-30,40,70" with name, place and angle, then scale, faction and style where they matter.</summary>
public class BattleEventObject : BattleEvent
{
    private string _name = "";
    private Vector3 _position;
    private float _faceAngle, _scale = 1;
    private int _faction;
    private string? _style;

    public override void OnBattleEntered() =>
        BattleObjectManager.CreateObject(BattleObjectLayer.Normal, _name, _faction, _style, _position, _faceAngle, true, made => Scale(made, _scale));

    /// <summary>Of the size that its model has by itself. Set each time, for the object may have been another one's.</summary>
    internal static void Scale(SceneObject made, float scale) => made.transform.localScale = Vector3.One * (scale * made.Get<Model>()!.originalScale);

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        var fields = param.Split(',');
        _name = fields[0];
        _position = new Vector3(Number(1), Number(2), 0);
        _faceAngle = Number(3);
        if (fields.Length > 4)
            _scale = Number(4);
        if (fields.Length > 5)
            _faction = int.Parse(fields[5], CultureInfo.InvariantCulture);
        _style = fields.ElementAtOrDefault(6);

        float Number(int at) => float.Parse(fields[at], CultureInfo.InvariantCulture);
    }
}
