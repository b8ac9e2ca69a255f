public class ContentCheckTest : TableTest
{
    [Test]
    public void NamesThatLeadNowhereAreToldWithTheirPlace()
    {
        Given("Data/Config/Chest.xml", """
            <ChestList>
              <Chest name="Iron" goodLuckUse="Hreo" />
              <Chest name="Gold" goodLuckChest="Iron" colour="red" />
            </ChestList>
            """);

        var told = ContentCheck.Run(ContentFolder.roots[^1]).Select(m => m.ToString()).Where(m => m.StartsWith("Data/Config/Chest.xml"));
        Assert.That(told, Is.EqualTo(new[]
        {
            "Data/Config/Chest.xml(3): <Chest> has no \"colour\" (name, goodLuckUse, goodLuckChest)",
            "Data/Config/Chest.xml(2): goodLuckUse=\"Hreo\" is no ConfigGoodLuckOpenChest; did you mean \"Hero\"?",
        }));
    }
}
