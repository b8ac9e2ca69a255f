public class EffectsTest : WidgetTest
{
    private static void BeginEffects()
    {
        QualityEffectManager.Create();
        QualityEffectManager.ResObjectLoad();
    }

    private static RectTransform[] Icons(int count) => [.. Enumerable.Range(0, count).Select(i =>
    {
        var box = Box($"{i}");
        box.isActive = true;
        return box.rect!;
    })];

    private static int Effects(params RectTransform[] icons) => icons.Sum(i => i.childCount);

    [Test]
    public void TheLightBehindAShipBreathesWithTheGamesClock()
    {
        var light = Add<ZTUnitBGLight>();
        Run(seconds: 6);
        var size = light.transform.localScale.X;
        Assert.That(size, Is.Not.EqualTo(1f).And.InRange(0.7f, 1.3f));
        VaelTimeScaleManager.Pause();
        Run(seconds: 1);
        Assert.That(light.transform.localScale.X, Is.EqualTo(size));
    }

    [Test]
    public void ALampWithoutAPictureStaysDark()
    {
        Add<ZTBreathLight>();
        RunFrames();
    }

    [Test]
    public void ManyIconsGetTheirEffectsOverSeveralFrames()
    {
        BeginEffects();
        var icons = Icons(10);
        foreach (var icon in icons)
            QualityEffectManager.Get(icon, 3, 0);
        RunFrames(3);
        Assert.That(Effects(icons), Is.EqualTo(3));
        RunFrames(10);
        Assert.That(Effects(icons), Is.EqualTo(10));
        Assert.That((icons[0].Child(0).name, icons[0].Child(0).localScale.X), Is.EqualTo(("QualityEffect3", 2f)));

        foreach (var icon in icons)
            QualityEffectManager.Free(icon);
        Assert.That(Effects(icons), Is.Zero);
        foreach (var icon in icons)
            QualityEffectManager.Get(icon, 3, 0);
        RunFrames(2);
        Assert.That(Effects(icons), Is.EqualTo(8), "used ones cost less");
    }

    [TestCase(4, 4, "QualityEffect4")]
    [TestCase(4, 5, "QualityEffect4 StarUp1Effect4")]
    [TestCase(1, 29, "StarUp5Effect1")]
    [TestCase(4, 30, "QualityEffect4")]
    [TestCase(0, 10, "")]
    [TestCase(25, 10, "")]
    public void AnIconShowsItsQualityAndItsStars(int quality, int star, string effects)
    {
        BeginEffects();
        var icon = Icons(1)[0];
        QualityEffectManager.Get(icon, 5, 12);
        RunFrames(3);
        QualityEffectManager.Get(icon, quality, star);
        RunFrames(3);
        Assert.That(string.Join(' ', icon.GetChildren().Select(child => child.name)), Is.EqualTo(effects));

        icon.sceneObject.Destroy();
        RunFrames(2);
    }

    [Test]
    public void AProgressButtonBlocksUntilItIsDoneOrClosed()
    {
        var box = Resources.Load<SceneObject>("GUI/Prefab/ProgressButton")!.Copy(manager.transform);
        var button = box.Get<ProgressButton>()!;
        button.labelType = "Button";
        button.orignLabelKey = "Yes";
        button.progressLabelKey = "No";
        RunFrames();
        var block = FullScreenBlockController.instance!.inputBlock;
        var done = 0;
        button.Show(3, () => done++);
        Run(seconds: 2);
        Assert.That((block.shown, button.title.text, button.progress.fillAmount), Is.EqualTo((true, "No", 1f)).Within(0.01f));
        Run(seconds: 1.1f);
        Assert.That((block.shown, button.title.text, done), Is.EqualTo((false, "Yes", 1)));

        button.Show(3, () => done++);
        box.Destroy();
        RunFrames(2);
        Assert.That((block.shown, done), Is.EqualTo((false, 1)));
    }

    [Test]
    public void ArrowsLightUpInTurn()
    {
        var row = Resources.Load<SceneObject>("GUI/Prefab/ArrowRow")!.Copy(manager.transform).Get<ArrowAnim>()!;
        row.loopDuration = 2;
        string Lit() => string.Concat(row.imageArrows.Select(a => a.color.a > 0.5f ? 'x' : '.'));
        var seen = Enumerable.Range(0, 6).Select(_ =>
        {
            Run(seconds: 0.4f);
            return Lit();
        }).ToArray();
        Assert.That(seen, Is.EqualTo((string[])["x...", "xx..", "xx..", "xxx.", "xxxx", "x..."]));
    }

    [Test]
    public void FramesAreFoundByTheirNumbers()
    {
        var box = Box("Marks");
        var image = box.Add<Image>();
        var anim = box.Add<UIImageMultiSpriteAnim>();
        anim.abName = "ui";
        anim.spriteNamePrefix = "quality-";
        anim.startIndex = 1;
        anim.endIndex = 4;
        anim.durationTime = 0.4f;
        Show(box);
        var seen = new HashSet<string>();
        for (var i = 0; i < 30; i++)
        {
            RunFrames();
            seen.Add(image.sprite!.name);
        }

        Assert.That(seen, Is.EqualTo((string[])["ui/quality-1", "ui/quality-2", "ui/quality-3", "ui/quality-4"]));
    }
}
