/// <summary>Great and small ships of both sides play one effect of their models, again and again.</summary>
public sealed class EffectRow : EngineComponent
{
    private const float Cycle = 5, Lasting = 3;

    private readonly List<Unit> _all = [];
    private string _effect = "";
    /// <summary>
    /// Below 0 is a lead-in: the effect first starts after 3.5 seconds, when the ships are in
    /// place.
    /// </summary>
    private float _time = -3.5f;
    private bool _isOn;

    /// <summary>
    /// The ships are created at once and kept in the row, whose Update then drives them all.
    /// </summary>
    public static void Build(string effect)
    {
        var row = new SceneObject("Effects").Add<EffectRow>();
        row._effect = effect;
        row.Place(0, "Ember_Maul", -22, -26);
        row.Place(0, "Pike", 8, -30);
        row.Place(0, "Swift", 24, -30);
        row.Place(1, "Ember_Citadel", 16, 34);
        row.Place(1, "Ember_Halberd", -24, 26);
        row.Place(1, "Outrider", -4, 4);
        row.Place(1, "Wren", 24, 0);
    }

    /// <summary>
    /// Holds ships and camera still and runs the clock: on from 0 to 3 seconds, off until 5, then
    /// again.
    /// </summary>
    public override void Update()
    {
        // Creation can yield null and ships can be lost, so the list may hold gaps.
        foreach (var ship in _all)
            if (ship != null)
            {
                ship.aiLogic.enabled = false;
                // From one second before the first start, health is capped at two fifths, 400 of
                // 1000. Min only lowers it, so damage already taken stays.
                if (_time > -1)
                    ship.curHp = Math.Min(ship.curHp, ship.hp * 2 / 5);
            }

        // Switched off so that it doesn't move the camera away from the fixed view set below.
        BattleCameraController.instance!.enabled = false;
        BattleCameraController.instance.transform.position = new Vector3(0, 2, -10);
        BattleCameraController.Camera.orthographicSize = 72;
        _time += GameTime.deltaTime;
        // Turn is called only when the wanted state differs from the present one, so once per
        // change and not each frame.
        if (_time is >= 0 and < Lasting != _isOn)
            Turn(!_isOn);
        if (_time >= Cycle)
            _time = 0;
    }

    /// <summary>
    /// Asleep goes through the ship itself, other effects straight to its model.
    /// </summary>
    private void Turn(bool on)
    {
        _isOn = on;
        foreach (var ship in _all)
            if (ship == null)
                continue;
            else if (_effect == UnitEffectCtrlBase.Asleep)
            {
                // Its flames go out, too.
                if (on)
                    ship.EffectAction(_effect);
                else
                    ship.EffectActionStop(_effect);
            }
            else if (on)
                ship.model!.UseEffect(_effect);
            else
                ship.model!.UseEffectStop(_effect);
    }

    private void Place(int side, string name, float x, float y)
    {
        var place = new Vector3(x, y, 0);
        _all.Add(SimpleUnitDefine.GetItem(name) is null
            ? BattleUnitCreator.CreatePrefabUnit(side, name, 5, 0, place, side * 180)!
            : BattleUnitCreator.CreateSimpleUnit(side, name, 5, 0, place, side * 180)!);
    }
}
