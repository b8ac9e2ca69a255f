public class EffectSoundTest : EngineTest
{
    [SetUp]
    public void BeginSounds()
    {
        VaelResourceManager.Create_Resources();
        ConfigSystem.Init();
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResource("Audio/Game");
        ZTAudioPlayer.Create(sounds);
        GameState.BattleInit();
    }

    // How many sounds go on after the effect was handed out, played, stopped and switched off. Short ones end by themselves.
    [TestCase(EffectPlayMode.OneOff, "1111")]
    [TestCase(EffectPlayMode.OneOffLoop, "1100")]
    [TestCase(EffectPlayMode.PlayLoop, "0100")]
    [TestCase(EffectPlayMode.PlayOneTime, "0111")]
    [TestCase(EffectPlayMode.Always, "1110")]
    public void EachModeHasItsTimeToSound(EffectPlayMode mode, string expected)
    {
        var effect = Add<EffectEmptyAlways>();
        effect.effectPlayMode = mode;
        effect.audioName = "ExplosionLarge";
        effect.Init(Color.white, null);
        var heard = Heard();
        effect.Play();
        heard += Heard();
        effect.Stop();
        heard += Heard();
        effect.sceneObject.isActive = false;
        Assert.That(heard + Heard(), Is.EqualTo(expected));
    }

    [Test]
    public void WhatAlwaysSoundsIsHeardOnAShipThatIsUsedAgain()
    {
        var engine = Add<EffectEmptyAlways>();
        engine.effectPlayMode = EffectPlayMode.Always;
        engine.audioName = "EngineLoop";
        engine.Init(Color.white, null);
        engine.Reset();
        Assert.That(Heard(), Is.EqualTo("1"));
        engine.sceneObject.isActive = false;
        Assert.That(Heard(), Is.EqualTo("0"));
        engine.sceneObject.isActive = true;
        Assert.That(Heard(), Is.EqualTo("1"));
    }

    private static string Heard() => $"{ZTAudioPlayer.instance!.GetAllBelow<ZTAudioHelper>().Count}";
}
