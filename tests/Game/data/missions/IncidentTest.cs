public class IncidentTest : TableTest
{
    [Test]
    public void OneNameCanStandForSeveralIncidents()
    {
        Given("Data/Define/Incident/IncidentRequest.xml", """<IncidentList><Incident name="Miner" id="1"/></IncidentList>""");
        Given("Data/Define/Incident/IncidentMiniGame.xml", """<IncidentList><Incident name="Miner" id="2"/></IncidentList>""");
        Assert.That(InfoIncident.Init());
        Assert.That(InfoIncident.dict["Miner"].Select(i => i.id), Is.EqualTo([1, 2]));
    }

    [Test]
    public void CategoriesCanBeReadAgain()
    {
        Given("Data/Define/IncidentList.json", """
            [
              { "id": "7", "name": "Talk", "randomMode": "Content", "randomParam": "Question|AskItem" },
              { "name": "Game", "randomMode": "Name", "randomParam": "A|B" },
              { "name": "None" }
            ]
            """);
        InfoIncidentList.Init();
        InfoIncidentList.Init();
        Assert.That(InfoIncidentList.list.Select(c => string.Join(", ", c.incidentTypeList)), Is.EqualTo(["Question, AskItem", "A|B", ""]));
        Assert.That(InfoIncidentList.dict["Talk"].id, Is.EqualTo(7));
    }
}
