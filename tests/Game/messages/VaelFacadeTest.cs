public class VaelFacadeTest : EngineTest
{
    private readonly List<string> _heard = [];

    [SetUp]
    public void Begin() => VaelFacade.Init(2);

    private VaelFacade facade => VaelFacade.instance;

    private class Ear : VaelView
    {
        public List<string> heard = [];
        public Action? then;

        public override void OnMessage(IVaelMessage message)
        {
            heard.Add(name + message.name);
            then?.Invoke();
        }
    }

    private class Order : IVaelCommand
    {
        public static int executed;
        public void Execute(IVaelMessage message) => executed++;
    }

    [Test]
    public void AMessageThatHoldsItselfCanBeTold()
    {
        var message = new VaelMessage("Loop");
        message.body = message;
        Assert.That(message.ToString(), Does.Contain("Body:Loop"));
    }

    private Ear Listen(string name, params string[] messages)
    {
        var ear = Add<Ear>(name);
        ear.heard = _heard;
        ear.RegisterMultiMessage(messages);
        return ear;
    }

    [Test]
    public void ReachesViewsInTheOrderOfTheirFirstRegistration()
    {
        var first = Listen("a", "1");
        Listen("b", "1", "2");
        first.RemoveMessage("1");
        facade.SendMessageCommand("1");
        first.RegisterMessage("1");
        facade.SendNsMessageCommand(0, "1");
        facade.SendMessageCommand("2");
        Assert.That(_heard, Is.EqualTo(new[] { "b1", "a1", "b1", "b2" }));
    }

    [Test]
    public void ACommandTakesTheMessageFromTheViewsOfItsNamespace()
    {
        Order.executed = 0;
        Listen("a", "1");
        facade.RegisterNsCommand(1, "1", typeof(Order));
        facade.SendMessageCommand("1");
        facade.RegisterCommand("1", typeof(Order));
        facade.SendMessageCommand("1");
        facade.RemoveCommand("1");
        facade.SendMessageCommand("1");
        Assert.That((_heard.Count, Order.executed), Is.EqualTo((2, 1)));
    }

    [Test]
    public void AReceiverMaySendAndLeaveMeanwhile()
    {
        var first = Listen("a", "1", "2");
        var second = Listen("b", "1", "2");
        first.then = () =>
        {
            first.then = null;
            second.RemoveMessage("1");
            facade.SendMessageCommand("2");
        };
        facade.SendMessageCommand("1");
        Assert.That(_heard, Is.EqualTo(new[] { "a1", "a2", "b2", "b1" }), "who was chosen before still hears the message on its way");
    }

    [TestCase(1)]
    [TestCase(2)]
    public void OneThatFailsKeepsTheMessageFromNobody(int failing)
    {
        for (var i = 0; i < failing; i++)
            Listen("a", "1").then = static () => throw new InvalidOperationException("broken");
        Listen("b", "1");
        var fault = Assert.Catch(() => facade.SendMessageCommand("1"))!;
        Assert.That((_heard[^1], EngineLog.Describe(fault).Split("broken").Length - 1), Is.EqualTo(("b1", failing)), "and the sender learns of each fault");
    }

    private class Counter : IVaelView
    {
        public int heard;
        public void OnMessage(IVaelMessage message) => Interlocked.Increment(ref heard);
    }

    [Test]
    public void ThreadsMayRegisterAndSendAtOnce()
    {
        var views = new Counter[2000];
        Parallel.For(0, views.Length, i =>
        {
            facade.RegisterViewCommand(views[i] = new Counter(), "1");
            facade.SendMessageCommand(i % 10 == 0 ? "1" : "2");
        });
        foreach (var view in views)
            view.heard = 0;
        facade.SendMessageCommand("1");
        Assert.That(views.Select(v => v.heard), Is.All.EqualTo(1));
    }

    [Test]
    public void ADestroyedViewHearsNothing()
    {
        Listen("a", "1").Destroy();
        facade.SendMessageCommand("1");
        Assert.That(_heard, Is.Empty);
    }

    [Test]
    public void KnowsOnlyItsNamespaces()
    {
        Assert.That(VaelFacade.Init(5), Is.SameAs(facade));
        facade.RegisterNsCommand(2, "1", typeof(Order));
        facade.SendNsMessageCommand(-1, "1");
        Assert.That(facade.HasNsCommand(2, "1") || facade.HasNsCommand(-1, "1"), Is.False);
    }

    [Test]
    public void KeepsManagersByName()
    {
        var ear = facade.AddManager<Ear>("Ears");
        Assert.That(facade.AddManager("Ears", typeof(Ear)), Is.SameAs(ear));
        Assert.That(ear.sceneObject, Is.SameAs(facade.managerNode));
        facade.RemoveManager("Ears");
        Assert.That(ear.isGone && !facade.HasManager("Ears"), Is.True);
    }

    [Test]
    public void AJsonMessageKeepsJson()
    {
        var message = new VaelJSONMessage("Hit", JsonNode.Parse("""{"by": {"power": 7}}"""));
        message.body = "text";
        Assert.That(message.ReadInt("by.power"), Is.EqualTo(7));
    }

    [Test]
    public void AMessagePrintsItsParts() =>
        Assert.That(new VaelMessage("Hit", 5).ToString(), Is.EqualTo("Notification Name: Hit\nBody:5\nType:null"));
}
