/// <summary>The captain of a ready-made ship speaks as soon as it fights: "Ember_Kolm,KolmReturns", the ship and a text of "BattleDialog".</summary>
[ParamNames(typeof(PrefabUnitDefine)), ParamTexts("BattleDialog", 1)]
public class BattleEventSpeech : BattleEvent
{
    private const float Pause = 2;

    private string _ship = "";
    private Unit? _speaker;
    private float _waited;

    protected string key { get; private set; } = "";

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        var pieces = param.Split(',');
        _ship = pieces[0];
        key = pieces[1];
    }

    public override void OnUnitValid(Unit unit)
    {
        if (_speaker == null && unit is PrefabUnit ship && ship.prefabUnitName == _ship)
            _speaker = unit;
    }

    public override void OnBattleUpdate()
    {
        if (_waited > Pause || _speaker == null || !Battle.isRunning)
            return;
        _waited += GameTime.deltaTime;
        if (_waited > Pause && _speaker.isAlive)
            Speak(_speaker);
    }

    protected virtual void Speak(Unit speaker) => BattleStory.Say(speaker, key);
}

/// <summary>He asks, and the player may answer: "Ember_Kolm,KolmAsks,FlyOn|YouTurn". Each player is asked once.</summary>
[ParamTexts("BattleDialog", 2), ParamTexts("BattleDialog", 2, numbersOf = 1)]
public class BattleEventQuestion : BattleEventSpeech
{
    private string[] _answers = [];

    protected override void OnNew(string param, int unitLevel, int unitStar)
    {
        base.OnNew(param, unitLevel, unitStar);
        _answers = param.Split(',')[2].Split('|');
    }

    protected override void Speak(Unit speaker)
    {
        if (!BattleStory.isSeen || ZTWorldData.userState.dialog.Contains(key))
            return;
        DataAPI.UserState_DialogAdd(key);
        BattleStory.Ask(speaker, key, _answers);
    }
}
