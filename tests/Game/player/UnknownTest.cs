/// <summary>What a player owns, but the tables of today don't know: a game that an update has broken may start with older ones.</summary>
public class UnknownTest : PlayerTest
{
    private const string Fleet = """
        {
          "parts": [
            {"id": 1, "n": "MF_New", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}, {"id": 2, "n": "WL_Flak", "q": 0, "i": 10, "l": 1, "s": 0, "a": ""},
            {"id": 3, "n": "MF_Maul", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}, {"id": 4, "n": "WL_New", "q": 0, "i": 10, "l": 1, "s": 0, "a": ""},
            {"id": 5, "n": "MF_Maul", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}],
          "customUnits": [
            {"id": 1, "rootId": 1, "nickName": "New", "slots": [{"n": "Bow", "id": 2}]},
            {"id": 2, "rootId": 3, "nickName": "Hammer", "slots": [{"n": "Bow", "id": 4}]},
            {"id": 4, "rootId": 2, "nickName": "Gun", "slots": []}, {"id": 5, "rootId": 9, "nickName": "Gone", "slots": []}],
          "genericUnits": [
            {"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 0, "i": [2, 0, 0], "sl": [1, 1, 0], "d": [{"id": 2, "n": "New", "q": 1, "l": 2, "s": 0}]}],
          "talentTech": "100000002"
        }
        """;

    [Test]
    public void StaysAsItIsAndComesBack()
    {
        server.Read(JsonNode.Parse(Fleet));
        var (parts, pilots, levels) = (server.ToText("parts"), server.ToText("genericUnits"), server.ToText("talentTech"));
        Pull(server.Write());
        var ships = ZTWorldData.customUnits;
        Assert.That((ships.unitIdList, server.customUnits.all.Keys), Is.EqualTo((new[] { 2 }, new[] { 1, 2 })), "only ships without a hull go");
        Assert.That((ships.Has(1), ships.IsLaidUp(1), ships.IsLaidUp(5)), Is.EqualTo((false, true, false)));
        Assert.That(ZTWorldData.parts.all.Values.Select(part => part.installOn), Is.EqualTo(new[] { 1, 1, 2, 2, 0 }), "nobody can sell them");

        Assert.That(ZTWorldData.units.Get("Swift")!.CheckData(JsonNode.Parse(pilots)[0]!, out var difference), difference);

        var built = new DataCustomUnit(ZTWorldData.parts) { rootId = 5 };
        Send("customUnits.add", request =>
        {
            ships.AS_Add(built, request);
            return true;
        });
        ZTWorldData.talentTech.LevelUpTech(ZTTalentTechType.LightAttackAdd);
        ZTWorldData.talentTech.LazyPush();
        Assert.That((built.id, ZTWorldData.talentTech.techPointLeft), Is.EqualTo((3, ZTWorldData.playerBase.totalTalentTechPoint - 4)));

        Assert.That((server.ToText("parts"), server.ToText("genericUnits")), Is.EqualTo((parts, pilots)));
        Assert.That(server.ToText("talentTech"), Is.EqualTo(levels.Replace("\"1", "\"2")));

        using (var hull = new StreamReader(Resources.source.Open("Data/Define/Part/MF_Maul.xml")!))
            Given("Data/Define/Part/MF_New.xml", hull.ReadToEnd());
        Assert.That(PartDefine.Init());
        server.Read(server.Write());
        Pull(server.Write());
        Assert.That((ships.unitIdList, ships.Get(1)!.slots), Is.EqualTo((new[] { 1, 2, 3 }, new[] { new DataAssembleUnit.SSlot("Bow", 2) })));

        for (var reading = 0; reading < 4; reading++)
            ExpectError("A driver is not defined: New");
    }
}
