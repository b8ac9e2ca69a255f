/// <summary>The greatest ships unfold when they come. Keys say whether: "ModelAppear", "ZhanKai" to unfold, "Audio" to be heard.</summary>
public class SuperUnitEffectCtrl(Unit unit) : LargeUnitEffectCtrl(unit)
{
    private const string Unfold = "ZhanKai", Unfolded = "StateZhanKaiOpen", Folded = "StateZhanKaiClose";

    private readonly UnitEffectActions _actions = new(unit, "MFHpRecover");

    public override float OnAppear(string playKeys)
    {
        var (comes, unfolds) = playKeys == "" ? (true, true) : (playKeys.Contains(Coming), playKeys.Contains(Unfold));
        if (!comes && !unfolds)
            return 0;
        if (!unfolds)
        {
            var time = Come();
            model.UseAnim("Idle");
            Later(time + 0.25f, () => Wake(Folded));
            return time + 1.25f;
        }

        var begin = comes ? 1 : 0.15f;
        if (comes)
            Come();
        else
            model.StopAllEffect(false);
        Later(begin, () => model.UseAnim(Unfold));
        if (playKeys.Contains("Audio"))
        {
            Later(begin, () => Sound(ZTAudio.UnitZhanKai1));
            Later(begin + 0.75f, () => Sound(ZTAudio.UnitZhanKai2));
        }

        Later(begin + 1.75f, () =>
        {
            if (comes)
                Wake(Unfolded);
            else
                model.ResetAllEffect(false, Unfolded);
        });
        return comes ? 1.3f : 2.45f;
    }

    public override float OnLeave(string playKeys, bool isDie)
    {
        var time = base.OnLeave(playKeys, isDie);
        if (isDie)
            CloseShield();
        return time;
    }

    public override void EffectAction(string actionName, float time, string param, object? data) => _actions.Play(actionName);
    public override void EffectActionStop(string actionName) => _actions.Stop(actionName);

    private void Sound(ZTAudio id)
    {
        if (unit.isOutOfBattle)
            ZTAudioPlayer.PlayOneShot(id);
        else
            ZTAudioPlayer.PlayBattle(id);
    }
}

/// <summary>Effects that several skills may ask for at once. They end with the last one.</summary>
public class UnitEffectActions(Unit unit, params string[] effects)
{
    private readonly int[] _users = new int[effects.Length];

    public void Play(string name)
    {
        if (Array.IndexOf(effects, name) is var at and >= 0 && _users[at]++ == 0)
            unit.model!.PlayEffect(name);
    }

    public void Stop(string name)
    {
        if (Array.IndexOf(effects, name) is var at and >= 0 && _users[at] > 0 && --_users[at] == 0)
            unit.model!.StopEffect(name);
    }

    public void Reset() => Array.Clear(_users);
}
