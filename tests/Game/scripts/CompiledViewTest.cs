public class CompiledViewTest : EngineTest
{
    private enum Side { Own = 1, Enemy }

    private class Card : VaelCompiledLuaView
    {
        public readonly List<string> heard = [];

        public override void MC_OnMessage(IVaelMessage message) => heard.Add(message.name + message.body);

        public override IVaelMessage OnCall(IVaelMessage message)
        {
            heard.Add("call " + message.name);
            return message;
        }
    }

    [TestCase(Side.Own, DayOfWeek.Monday, true, TestName = "only the number counts")]
    [TestCase(Side.Own, 2, false)]
    public void ComparesEnumerationsByNumber(object a, object b, bool expected)
    {
        Assert.That(VaelCompiledLuaView.EnumEquals(a, b), Is.EqualTo(expected));
        Assert.That(VaelCompiledLuaEnum.NotEquals(a, b), Is.EqualTo(!expected));
    }

    [Test]
    public void NothingIsNeitherEqualNorUnequal()
    {
        Assert.That(VaelCompiledLuaEnum.Equals(Side.Own, null), Is.False);
        ExpectError("VaelCompiledLuaEnum.Equals(Own:)");
        Assert.That(VaelCompiledLuaEnum.NotEquals(Side.Own, null), Is.False);
        ExpectError("VaelCompiledLuaEnum.NotEquals(Own:)");
        Assert.That(VaelCompiledLuaEnum.ToString(9, typeof(Side)), Is.Null);
    }

    [Test]
    public void TalksToComponentsAroundIt()
    {
        var hand = new SceneObject("Hand");
        var card = new SceneObject("Card", hand.transform).Add<Card>();
        var type = typeof(Card).FullName!;
        VaelCompiledLuaView.ViewCallInChildren(hand, type, "Flip", 1);
        VaelCompiledLuaView.ViewBroadcastMessage(hand, "Draw", 2, requireReceiver: true);
        VaelCompiledLuaView.ViewSendMessage(hand, "Lost", 3, requireReceiver: false);
        Assert.That(card.heard, Is.EqualTo(new[] { "call Flip", "Draw2" }));

        hand.isActive = false;
        VaelCompiledLuaView.ViewBroadcastMessage(hand, "Draw", 2, requireReceiver: false);
        ExpectError("VaelCompiledLuaView.SendMessage target is not activie");
    }

    [Test]
    public void CallsBackLater()
    {
        var calls = 0;
        EngineTime.timeScale = 0;
        VaelCompiledLuaView.DelayCall(0.5f, () => calls++, unscaled: true);
        VaelCompiledLuaView.DelayCall(0.5f, () => calls++, unscaled: false);
        Run(1);
        Assert.That(calls, Is.EqualTo(1));
    }

    [Test]
    public void NobodyIsCalledBackWhenTheGameHasBegunAnew()
    {
        var calls = 0;
        VaelCompiledLuaView.DelayCall(0.5f, () => calls++, unscaled: true);
        GameLoader.LoadingEnter();
        Run(1);
        Assert.That(calls, Is.Zero);
    }
}
