/// <summary>The greatest ships unfold when they come. Keys say whether: "ModelAppear", "ZhanKai" to unfold, "Audio" to be heard.</summary>
public class SuperUnitEffectCtrl(Unit unit) : LargeUnitEffectCtrl(unit)
{
    [IsPlayed] private const string Unfold = "ZhanKai";
    private const string Unfolded = "StateZhanKaiOpen", Folded = "StateZhanKaiClose";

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
        model.UseEffect(Unfold, EffectUnfold.Folded);
        // Its guns are out when it may fire.
        Later(begin * 0.6f, () => model.UseEffect(Unfold));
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

    private void Sound(ZTAudio id)
    {
        if (unit.isOutOfBattle)
            ZTAudioPlayer.PlayOneShot(id);
        else
            ZTAudioPlayer.PlayBattle(id);
    }
}
