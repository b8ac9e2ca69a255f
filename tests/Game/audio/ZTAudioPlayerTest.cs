public class ZTAudioPlayerTest : EngineTest
{
    private ZTAudioPlayer _player = null!;

    [SetUp]
    public void MakePlayer()
    {
        VaelResourceManager.Create_Resources();
        ConfigSystem.Init();
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResourceManager("Audio/Game");
        ZTAudioPlayer.Create(sounds);
        _player = ZTAudioPlayer.instance!;
    }

    private string Music => $"{_player.bgmSource!.clip?.name} {_player.bgmSource.isPlaying}";

    [Test]
    public void EverySoundOfTheInterfaceHasItsClip()
    {
        foreach (var audio in Enum.GetValues<ZTAudio>())
        {
            ZTAudioPlayer.PlayOneShot(audio);
            _player.commonAudioSource!.Stop();
        }

        Assert.That(log.Where(l => l.type != LogEntryType.Log), Is.Empty);
    }

    [Test]
    public void ButtonsTakeTheirSoundsFromTheNewestContent()
    {
        var player = VaelUISoundPlayer.Create(VaelAudioClipManager.CreateManager());
        Assert.That(VaelUISoundPlayer.Play(ZTAudio.UIButtonClick), Is.False);

        VaelResourceManager.ForgetContent();
        Assert.That(VaelUISoundPlayer.Create(_player.clipManager), Is.SameAs(player));
        Assert.That(VaelUISoundPlayer.Play(ZTAudio.UIButtonClick));
    }

    [Test]
    public void MusicAndSoundsHaveASwitchEach()
    {
        foreach (var isMusicOn in new[] { false, true })
        {
            ZTOption.musicEnable.Set(isMusicOn);
            ZTOption.soundEnable.Set(!isMusicOn);
            ZTAudioPlayer.ApplyOption();
            Assert.That((_player.bgmSource!.mute, _player.bgmSubSource!.mute, _player.commonAudioSource!.mute),
                Is.EqualTo((!isMusicOn, !isMusicOn, isMusicOn)));
        }
    }

    [Test]
    public void BattleSoundsGoBackToThePoolOnce()
    {
        Assert.That(ZTAudioPlayer.PlayBattle("Cannon"), Is.Null, "outside of a battle");
        GameState.BattleInit();
        var shot = ZTAudioPlayer.PlayBattle("Cannon")!;
        var beam = ZTAudioPlayer.PlayBattle("BeamLoop", loop: true)!;
        var sources = (shot.source, beam.source);
        Run(seconds: 5);
        Assert.That((shot.sceneObject.isActive, beam.sceneObject.isActive), Is.EqualTo((false, true)));
        shot.Stop();
        beam.Stop();
        Assert.That(ZTAudioPlayer.m_Recycle, Has.Count.EqualTo(2));
        var (nextShot, nextBeam) = (ZTAudioPlayer.PlayBattle("Cannon")!, ZTAudioPlayer.PlayBattle("BeamLoop", loop: true)!);
        Assert.That((nextShot.source, nextBeam.source), Is.EqualTo(sources));
        shot.Stop();
        beam.Stop();
        Assert.That(nextShot.source.isPlaying && nextBeam.source.isPlaying, "the old helpers can't stop the new sounds");
        GameState.BattleVisible(false);
        Assert.That(ZTAudioPlayer.PlayBattle("Cannon"), Is.Null, "out of sight");
    }

    [Test]
    public void AVolleyLeavesSourcesForOthers()
    {
        GameState.BattleInit();
        var shots = Enumerable.Range(0, 20).Count(_ => ZTAudioPlayer.PlayBattle("HitHull") != null);
        Assert.That((shots, ZTAudioPlayer.PlayBattle("Cannon") != null, ZTAudioPlayer.PlayBattle("HitHull", loop: true) != null), Is.EqualTo((4, true, true)));
        Run(seconds: 2);
        Assert.That(ZTAudioPlayer.PlayBattle("HitHull"), Is.Not.Null, "they have ended");
    }

    /// <summary>The next sound of the same source is one among many again.</summary>
    [Test]
    public void OnlyAGreatBlastLeads()
    {
        GameState.BattleInit();
        var blast = ZTAudioPlayer.PlayBattle("ExplosionLarge")!;
        Assert.That(blast.source.isLeading);
        var source = blast.source;
        blast.Stop();
        Assert.That((ZTAudioPlayer.PlayBattle("Cannon")!.source, source.isLeading), Is.EqualTo((source, false)));
    }

    [Test]
    public void APausedBattleIsSilentAndGoesOn()
    {
        GameState.BattleInit();
        var (shot, beam) = (ZTAudioPlayer.PlayBattle("ExplosionLarge")!, ZTAudioPlayer.PlayBattle("BeamLoop", loop: true)!);
        Run(seconds: 0.5f);
        var pause = VaelTimeScaleManager.Pause();
        RunFrames(600);
        Assert.That((shot.source.isPlaying, beam.source.isPlaying, ZTAudioPlayer.m_Recycle.Count), Is.EqualTo((false, false, 0)));
        VaelTimeScaleManager.Resume(pause);
        RunFrames();
        Assert.That((shot.source.isPlaying, beam.source.isPlaying), Is.EqualTo((true, true)));
        Run(seconds: 5);
        Assert.That(ZTAudioPlayer.m_Recycle.Select(free => free.source), Is.EqualTo(new[] { shot.source }));
    }

    /// <summary>The shot ends in the very frame in which the battle is paused.</summary>
    [Test]
    public void APauseRepeatsNoShot()
    {
        GameState.BattleInit();
        var shot = ZTAudioPlayer.PlayBattle("Cannon")!.source;
        RunFrames();
        AudioMixer.Mix(new float[AudioMixer.Rate * 2]);
        var pause = VaelTimeScaleManager.Pause();
        RunFrames();
        VaelTimeScaleManager.Resume(pause);
        RunFrames();
        Assert.That((shot.isPlaying, ZTAudioPlayer.m_Recycle.Count), Is.EqualTo((false, 1)));
    }

    /// <summary>The lobby opens with a window that holds time back: what is left of the battle would go off when it is closed.</summary>
    [Test]
    public void NothingIsLeftOfABattleThatWasLeft()
    {
        GameState.BattleInit();
        ZTAudioPlayer.PlayBattle("ExplosionLarge");
        RunFrames();
        var pause = VaelTimeScaleManager.Pause();
        RunFrames();
        BattleManagers.End();
        Run(seconds: 0.5f);
        VaelTimeScaleManager.Resume(pause);
        RunFrames();
        Assert.That(ZTAudioPlayer.m_Recycle, Has.Count.EqualTo(1));
    }

    [Test]
    public void MusicGoesOnAndObeysItsLock()
    {
        ZTAudioPlayer.PlayBGM("Lobby");
        Assert.That(Music, Is.EqualTo("Lobby True"));
        Assert.That(ZTAudioPlayer.LockBGM(5, "story"), Is.True);
        ZTAudioPlayer.PlayBGM("Battle");
        Assert.That((ZTAudioPlayer.LockBGM(7, "other"), ZTAudioPlayer.UnlockBGM(7)), Is.EqualTo((false, false)));
        Assert.That(Music, Is.EqualTo("Lobby True"));
        ZTAudioPlayer.PlayBGM("Battle", holder: 5);
        Assert.That((Music, ZTAudioPlayer.UnlockBGM(5)), Is.EqualTo(("Battle True", true)));
        ZTAudioPlayer.PauseBGM();
        Assert.That(Music, Is.EqualTo("Battle False"));
        ZTAudioPlayer.UnpauseBGM();
        Assert.That(Music, Is.EqualTo("Battle True"));
        ZTAudioPlayer.PlayBGM("Polka");
        ExpectError("Polka not found");
        Assert.That(Music, Is.EqualTo("Battle True"));
    }

    [Test]
    public void AThingWithASourceOfItsOwnSoundsAgainWhenItIsShownAgain()
    {
        GameState.BattleInit();
        var mine = new SceneObject("mine");
        var sound = ZTAudioPlayerSource.CreateSource(
            mine, "EngineLoop", loop: true, delay: 0, volumeScale: 1, autoPlay: true, independentAudioSource: true);
        for (var i = 0; i < 2; i++)
        {
            RunFrames(2);
            Assert.That(sound.isPlaying, Is.True);
            mine.isActive = false;
            Assert.That(sound.isPlaying, Is.False);
            mine.isActive = true;
        }
    }

    [Test]
    public void AThingSoundsWheneverItAppears()
    {
        GameState.BattleInit();
        var mine = new SceneObject("mine");
        var sound = ZTAudioPlayerSource.CreateSource(
            mine, "EngineLoop", loop: true, delay: 0.5f, volumeScale: 1, autoPlay: true, independentAudioSource: false);
        Run(seconds: 0.4f);
        Assert.That(sound.isPlaying, Is.False);
        Run(seconds: 0.2f);
        Assert.That(sound.isPlaying, Is.True);
        mine.isActive = false;
        Assert.That(ZTAudioPlayer.m_Recycle, Has.Count.EqualTo(1));
        mine.isActive = true;
        Run(seconds: 0.6f);
        Assert.That(sound.isPlaying, Is.True);

        var pause = VaelTimeScaleManager.Pause();
        RunFrames(3);
        VaelTimeScaleManager.Resume(pause);
        RunFrames();
        Assert.That(sound.isPlaying, Is.True);
        mine.isActive = false;
        Assert.That(ZTAudioPlayer.m_Recycle, Has.Count.EqualTo(1), "it ends with the thing, though a pause held it back");
    }

    /// <summary>As scripts do it: they make a source, start it at once, and end it when they like.</summary>
    [TestCase(0)]
    [TestCase(0.5f)]
    public void AThingSoundsFromPlayToStop(float delay)
    {
        GameState.BattleInit();
        var sound = ZTAudioPlayerSource.CreateSource(
            new SceneObject("mine"), "EngineLoop", loop: true, delay, volumeScale: 1, autoPlay: false, independentAudioSource: false);
        sound.Play();
        Run(seconds: delay + 0.1f);
        Assert.That(sound.isPlaying, Is.True);
        sound.loop = false;
        sound.Play();
        Run(seconds: delay + 0.1f);
        sound.Stop();
        Assert.That(_player.GetAllBelow<ZTAudioHelper>(), Is.Empty, "nothing goes on, though it was started twice");

        sound.Play();
        sound.Stop();
        Run(seconds: 1);
        Assert.That(sound.isPlaying, Is.False);
    }
}
