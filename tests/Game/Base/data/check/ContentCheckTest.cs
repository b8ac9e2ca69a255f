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
        Given("Data/Info/Model/Weapon/Flak.xml", """<Model> <EffectList> <Effect name="Burst" effectType="Explode" effectName="Smal" /> </EffectList> </Model>""");

        var told = ContentCheck.Run(ContentFolder.roots[^1]).Select(m => m.ToString()).Where(m => m.Contains("Chest.xml") || m.Contains("Flak.xml"));
        Assert.That(told, Is.EqualTo(new[]
        {
            "Data/Config/Chest.xml(3): <Chest> has no \"colour\" (name, goodLuckUse, goodLuckChest)",
            "Data/Config/Chest.xml(2): goodLuckUse=\"Hreo\" is no ConfigGoodLuckOpenChest; did you mean \"Hero\"?",
            "Data/Info/Model/Weapon/Flak.xml(1): effectName=\"Smal\" is no DefineEffectStyle; did you mean \"Explode@Small\"?",
        }));
    }
}
