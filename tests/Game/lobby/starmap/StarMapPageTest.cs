/// <summary>How the star map grows with each victory.</summary>
public class StarMapPageTest : PageTest
{
    [SetUp]
    public void BeginPages() => Begin();

    [Test]
    public void EachPlaceHasRoomWhateverIsWon()
    {
        ZTWorldData.scStates.Get("Signal")!.valueInt = 501;
        for (var won = 0; won <= 12; won++)
        {
            Visit(won);
            var places = new[] { "Points", "Harbours" }.SelectMany(list => page.transform.Find("Map/Space/" + list)!.GetChildren())
                .Append(page.transform.Find("Map/Space/Signal")!).Where(place => place.sceneObject.isActive).ToList();
            foreach (var (i, place) in places.Index())
                foreach (var other in places[..i])
                    Assert.That(Vector2.Distance(At(place), At(other)), Is.GreaterThan(170), $"{place.name} and {other.name} after victory {won}");
            page.Destroy();
        }

        static Vector2 At(Transform place) => place.sceneObject.rect!.anchoredPosition;
    }

    [Test]
    public void OnlyTheWayThatAVictoryHasOpenedIsDrawnAndOnce()
    {
        Visit(won: 3);
        page.Destroy();
        Assert.That(Drawn(won: 4), Is.EqualTo(new[] { 4 }));
        Assert.That(Drawn(won: 4), Is.Empty);

        int[] Drawn(int won)
        {
            Visit(won);
            var before = Lengths();
            Run(seconds: 1);
            var after = Lengths();
            page.Destroy();
            return [.. Enumerable.Range(1, after.Length).Where(lane => after[lane - 1] > before[lane - 1] + 1)];
        }

        float[] Lengths() => [.. page.transform.Find("Map/Space/Lanes")!.GetChildren().Select(lane => lane.sceneObject.rect!.size.X)];
    }

    private void Visit(int won)
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = won;
        VaelLuaClient.instance.lua!.Run("Missions.Load()", "test");
        Open("StarMap");
    }
}
