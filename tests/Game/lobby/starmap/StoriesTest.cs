using System.Xml.Linq;

/// <summary>Listens to everybody on the star map, and gives each answer.</summary>
public class StoriesTest : PageTest
{
    private readonly HashSet<string> _heard = [];

    [Test]
    public void EachWordThatIsWrittenForTheStarMapIsHeard()
    {
        Begin();
        ZTWorldData.states.Get("MissionPass")!.valueInt = 12;
        ZTWorldData.account.money = 1000000;
        foreach (var item in (string[])["MaterialMetal", "FuelBox"])
            ZTWorldData.items.Get(item)!.amount = 1000;

        // What answers bring comes from the server, and is nothing here.
        Lua("""
            Missions.Load()
            InfoIncident.Init()
            Offer.Ask = function(_, _, pay) return pay(GameClient.GenReqJson()) and JsonNode.Parse('{"rewards": []}') end
            Battle.Begin = print
            function Find(title) return TableOf(Missions.others, function(point) return point.title == title end)[1] end
            """);
        ZTWorldData.collections.AS_Add(new PlayerCollectionChange("StarChart", 100), new JsonNode());

        // Whoever calls once more knows the player.
        foreach (var caller in InfoIncident.list.Where(caller => caller.isCall).SelectMany(caller => new[] { caller, caller }))
            AnswerBoth($"ZTWorldData.scStates:Get('Signal').valueInt = {caller.id} Signal.Show()");
        foreach (var (place, id, events) in new[] { ("Buoy", 201, 2), ("Wreck", 202, 2), ("Choir", 203, 1) })
            for (var story = 1; story <= events; story++)
                AnswerBoth($$"""
                    ZTWorldData.scStates:Get('Places').valueStr = '{"{{id}}": {{story}}, "Lamp": "Lit"}'
                    Session.answered = {}
                    Find('{{place}}').events[0].preDialog = ''
                    Place.Show(Find('{{place}}'))
                    """);
        for (var day = 0; day < 5; day++)
        {
            ZTWorldData.playerInfo.dailyRefreshTime = ZTWorldData.playerInfo.dailyRefreshTime.AddDays(1);
            foreach (var harbour in (string[])["Deepwell", "LongQuay"])
                AnswerBoth($"Missions.Module(Find('{harbour}')) Harbour.Show(Find('{harbour}'))");
        }

        var written = XDocument.Parse(Resources.Load<TextAsset>("Data/Lang/English/Scene-GenericEventDialog")!.text).Root!.Elements()
            .Where(kind => !kind.Name.LocalName.StartsWith("Mission", StringComparison.Ordinal)).SelectMany(kind => kind.Elements());
        Assert.That(written.Where(words => !_heard.Any(heard => heard.Contains(words.Value, StringComparison.Ordinal))).Select(words => $"{words.Parent!.Name} {words.Name}"), Is.Empty);
    }

    /// <summary>Opens it twice, for the one answer and the other.</summary>
    private void AnswerBoth(string open)
    {
        for (var answer = 0; answer < 2; answer++)
        {
            Lua(open);
            Run(seconds: 1);
            var answers = SceneObject.Find("SceneUI/Dialogs/Open")!.GetAllBelow<Button>().Where(button => button.transform.parent!.sceneObject.name == "Answers").ToList();
            Assert.That(answers, Has.Count.EqualTo(2), open);
            Listen();
            Press(answers[answer].transform);
            Run(seconds: 0.5f);
            Assert.That(SceneObject.Find("SceneUI/Dialogs/Open/MessageBoxSignal") == null, "He who was answered asks no more");
            Listen();
            VaelModalDialogManager.instance!.ExitAll(enableExitCallback: false, showAnim: false);
            Run(seconds: 0.5f);
        }
    }

    private void Listen() => _heard.UnionWith(SceneObject.Find("SceneUI")!.GetAllBelow<Text>().Where(text => text.isActiveAndEnabled).Select(text => text.text));

    private static void Lua(string script) => VaelLuaClient.instance.lua!.Run(script, "test");
}
