public class VoiceTest : SessionTest
{
    [Test]
    public void TheAdjutantSpeaksTheLanguageThatThePlayerHasJustChosen()
    {
        GameLoader.New();
        var before = Voices();
        ZTOption.languageChoice.Set("ChineseSimplified");
        GameLoader.ChangeLanguage();
        Assert.That(Voices(), Is.Not.Empty.And.None.AnyOf(before));
    }

    private static AudioClip[] Voices() =>
        [.. Enumerable.Range(0, 50).Select(_ => ZTAudioPlayer.instance!.clipManager.GetClip("Adjutant").clip).OfType<AudioClip>().Distinct()];
}
