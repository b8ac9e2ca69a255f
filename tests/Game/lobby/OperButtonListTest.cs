public class OperButtonListTest : GameUiTest
{
    /// <summary>The price of what was done has changed on the card and where it came from. Whoever waits for an answer tells it then; parts change at once.</summary>
    [TestCase("OperButton", false, "Sell card cell")]
    [TestCase("OperButton", true, "Sell | 5 card cell")]
    [TestCase("PartOperButton", true, "Sell card cell | 5")]
    public void EachOperationIsFollowedByWhatItChanged(string template, bool waits, string expected)
    {
        VaelResourceManager.Create_Resources();
        var heard = new List<string>();
        var operation = new OperButtonInfo { name = "Sell", onClick = button => heard.Add($"{((OperButton)button).data2}") };
        if (waits)
        {
            operation.onClick += static button => ((VaelNetButton)button).ClickRspMode_Manual();
            operation.onClickAsyncResult = (_, data) => heard.Add($"{data}");
        }

        var list = new SceneObject("List", SceneObject.Find("SceneUI/Pages")!.transform).Add<OperButtonList>();
        list.prefabOperButton = Resources.Load<SceneObject>("GUI/Prefab/" + template);
        list.ShowAddMore(Hearer("card"), Hearer("cell"), [operation, new OperButtonInfo { name = "Lock" }], null,
            template == "OperButton" ? 7 : new SceneObject("Card").Add<PartInfoPanel>(), "Sell");
        Assert.That(list.transform.GetChildren().Select(child => child.name), Is.EqualTo(["More", "Sell", "Lock"]));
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

    private class RefreshHearer : EngineComponent
    {
        public Action onRefresh = null!;

        public void MC_OperButtonClickRefresh() => onRefresh();
    }
}
