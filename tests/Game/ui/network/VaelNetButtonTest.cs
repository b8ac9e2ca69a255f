public class VaelNetButtonTest : GameUiTest
{
    private int _clicks;
    private string _heard = "";

    /// <summary>A question that the test answers.</summary>
    private class Question : RequestBase
    {
        protected override string module => "Test";

        public void Answer(int code) => End(code == 0 ? RspState.RspSucc : RspState.RspFail, code);
    }

    /// <param name="waitFor">Called by each click.</param>
    private VaelNetButton MakeButton(Action<VaelNetButton> waitFor)
    {
        var box = new SceneObject("Button", manager.transform);
        box.rect!.sizeDelta = new Vector2(300, 100);
        box.Add<Image>();
        box.Add<Button>();
        _ = new SceneObject("Wait", box.transform);
        _ = new SceneObject("Text", box.transform).Add<Text>();
        var made = box.Add<VaelNetButton>();
        made.AddListenerRspMode(_ =>
        {
            _clicks++;
            waitFor(made);
        }, (_, request) => _heard += $"{request.rspCode} ");
        return made;
    }

    private static (bool wait, bool text) Seen(VaelNetButton button) =>
        (button.transform.Find("Wait")!.sceneObject.isActive, button.transform.Find("Text")!.sceneObject.isActive);

    [TestCase(0)]
    [TestCase(261)]
    public void AButtonWaitsForItsAnswer(int code)
    {
        var question = new Question();
        var button = MakeButton(b => b.RTRequestMode(question));
        Tap(button.transform);
        Tap(button.transform);
        Assert.That((_clicks, button.inWaiting, Seen(button)), Is.EqualTo((1, true, (true, false))));
        question.Answer(code);
        Assert.That((_heard, button.inWaiting, Seen(button)), Is.EqualTo(($"{code} ", false, (false, true))));

        // What has its answer already is not waited for.
        Tap(button.transform);
        Tap(button.transform);
        Assert.That(_clicks, Is.EqualTo(3));
    }

    [Test]
    public void AButtonThatWasHiddenMeanwhileStillWaits()
    {
        var question = new Question();
        var button = MakeButton(b => b.RTRequestMode(question));
        Tap(button.transform);
        button.sceneObject.isActive = false;
        button.sceneObject.isActive = true;
        Tap(button.transform);
        Assert.That((_clicks, button.inWaiting, Seen(button)), Is.EqualTo((1, true, (true, false))));

        button.sceneObject.isActive = false;
        question.Answer(0);
        button.sceneObject.isActive = true;
        Tap(button.transform);
        Assert.That((_clicks, Seen(button)), Is.EqualTo((2, (false, true))));
    }

    [Test]
    public void AnAnswerWithinTheClickIsAnAnswer()
    {
        var button = MakeButton(b =>
        {
            b.ClickRspMode_Manual();
            b.ManualRsp();
        });
        Tap(button.transform);
        Tap(button.transform);
        Assert.That((_clicks, button.inWaiting), Is.EqualTo((2, false)));
    }

    [Test]
    public void AWaitingButtonIsNotGreyedByItsCheck()
    {
        var question = new Question();
        var button = MakeButton(_ => { });
        button.autoCheck = true;
        button.AddListenerRspMode(_ => button.RTRequestMode(question), null,
            _ => !question.isWaitingOrNoStart || !button.inWaiting && button.waitRequest is null);
        Tap(button.transform);
        Run(seconds: 0.5f);
        Assert.That((button.inWaiting, button.interactable), Is.EqualTo((true, true)));
        question.Answer(0);
        Assert.That((button.inWaiting, button.interactable), Is.EqualTo((false, true)));
    }

    [Test]
    public void AButtonWaitsForItsTimeThoughTheGameStandsStill()
    {
        var button = MakeButton(b => b.NoticeMode(1));
        EngineTime.timeScale = 0;
        Tap(button.transform);
        Run(seconds: 0.9f);
        Assert.That(button.inWaiting);
        Run(seconds: 0.2f);
        Assert.That(button.inWaiting, Is.False);
    }

    [Test]
    public void AClickThatNobodyHearsChangesNothing()
    {
        var button = MakeButton(_ => { });
        button.AddListenerRspMode(null, onCheck: _ => false);
        Tap(button.transform);
        Assert.That(button.interactable);
    }

    [Test]
    public void AFaultInTheCallerDoesNotBlockTheButton()
    {
        var button = MakeButton(b => b.ClickRspMode_Manual());
        button.AddListenerRspMode(b => button.ClickRspMode_Manual(), (_, _) => throw new InvalidOperationException("a faulty script"));
        Tap(button.transform);
        Assert.That(() => button.ManualRsp(new Question()), Throws.InvalidOperationException);
        Assert.That(button.inWaiting, Is.False);
    }

    [Test]
    public void ALateAnswerToAButtonThatIsGoneHarmsNobody()
    {
        var question = new Question();
        var button = MakeButton(b => b.ANRequestMode(question));
        Tap(button.transform);
        button.sceneObject.Destroy();
        question.Answer(0);
        Assert.That(_heard, Is.Empty);
    }

    [Test]
    public void NobodyJudgesAnAnswerForAPanelThatIsGone()
    {
        var question = new Question();
        var panel = new SceneObject("Panel", manager.transform).Add<VaelRequestWaitingController>();
        panel.waiting = panel.target = panel.sceneObject;
        panel.StartRequest(question, _ => throw new InvalidOperationException("there is nothing to fill"));
        panel.sceneObject.Destroy();
        RunFrames();
        question.Answer(0);
    }

    [TestCase(true)]
    [TestCase(false)]
    public void APanelLiesOverThePageUntilTheAnswer(bool isActiveInTemplate)
    {
        var panel = new SceneObject("Panel", manager.transform) { isActive = isActiveInTemplate }.Add<VaelRTRequestWaitingPanel>();
        var question = new Question();
        panel.Show(question, null);
        Assert.That(panel.sceneObject.isActive, Is.True);
        question.Answer(RspCodeBasic.Succ);
        Assert.That(panel.sceneObject.isActive, Is.False);
    }

    /// <summary>As after a second touch, or when the answer was kept.</summary>
    [Test]
    public void APanelShowsOnlyWhatWasAskedLast()
    {
        SceneObject Part(string name) => new(name, manager.transform);
        var panel = Part("Panel").Add<VaelRequestWaitingController>();
        (panel.waiting, panel.target) = (Part("Waiting"), Part("Target"));
        var (first, second, told) = (new Question(), new Question(), "");
        Ask(first, "fleets");
        Ask(second, "mails");
        first.Answer(0);
        Assert.That((told, panel.waiting.isActive), Is.EqualTo(("", true)));
        second.Answer(0);
        Ask(first, "news");
        Assert.That((told, panel.target.isActive), Is.EqualTo(("mails news ", true)));

        void Ask(IVaelRequest request, string what) => panel.StartRequest(request, _ =>
        {
            told += what + " ";
            return new VaelRequestWaitingController.SuccProcessResult(true);
        });
    }

    [TestCase(0, "", "Target")]
    [TestCase(0, "empty", "Error")]
    [TestCase(-5, "", "Error")]
    public void APanelShowsTheResultOrWhatWentWrong(int code, string refusal, string shown)
    {
        SceneObject Part(string name) => new(name, manager.transform);
        var panel = Part("Panel").Add<VaelRequestWaitingController>();
        panel.waiting = Part("Waiting");
        panel.target = Part("Target");
        panel.error = Part("Error");
        panel.textErrorMsg = panel.error.Add<Text>();
        var question = new Question();
        panel.StartRequest(question, _ => new VaelRequestWaitingController.SuccProcessResult(refusal == "", refusal));
        Assert.That((panel.waiting.isActive, panel.target.isActive), Is.EqualTo((true, false)));
        question.Answer(code);
        Assert.That(new[] { panel.waiting, panel.target, panel.error }.Single(p => p.isActive).name, Is.EqualTo(shown));
        Assert.That(panel.textErrorMsg.text, Is.EqualTo(code == 0 ? refusal : RspCodeBasic.GetMsg(code)));
    }
}
