public class OperButtonListTest : GameUiTest
{
    /// <summary>The price of what was done has changed on the card and where it came from. Whoever waits for an answer tells it then.</summary>
    [TestCase(false, "Sell card cell")]
    [TestCase(true, "Sell | 5 card cell")]
    public void EachOperationIsFollowedByWhatItChanged(bool waits, string expected)
    {
        var heard = new List<string>();
        var operation = new OperButtonInfo { name = "Sell", onClick = button => heard.Add($"{((OperButton)button).data2}") };
        if (waits)
        {
            operation.onClick += static button => ((VaelNetButton)button).ClickRspMode_Manual();
            operation.onClickAsyncResult = (_, data) => heard.Add($"{data}");
        }

        var list = List();
        list.ShowAddMore(Hearer("card"), Hearer("cell"), [operation, new OperButtonInfo { name = "Lock" }], null, Card(), "Sell");
        Assert.That(Enumerable.Range(0, list.transform.childCount).Select(i => list.transform.Child(i).name), Is.EqualTo(["More", "Sell", "Lock"]));
        var button = list.transform.Child(1).Get<OperButton>()!;
        button.OnClick();
        if (waits)
        {
            heard.Add("|");
            button.ManualRsp(5);
        }

        Assert.That(string.Join(' ', heard), Is.EqualTo(expected));

        SceneObject Hearer(string name)
        {
            var hearer = new SceneObject(name);
            hearer.Add<RefreshHearer>().onRefresh = () => heard.Add(name);
            return hearer;
        }
    }

    private static OperButtonList List()
    {
        var list = new SceneObject("List", SceneObject.Find("SceneUI/Pages")!.transform).Add<OperButtonList>();
        list.prefabOperButton = Resources.Load<SceneObject>("GUI/Prefab/UnitOper");
        return list;
    }

    private static ZT2GenericInfoMainPanel Card() => new SceneObject("Card").Add<ZT2GenericInfoMainPanel>();

    private class RefreshHearer : EngineComponent
    {
        public Action onRefresh = null!;

        public void MC_OperButtonClickRefresh() => onRefresh();
    }
}
