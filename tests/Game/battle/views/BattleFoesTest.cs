public class BattleFoesTest : BattleTest
{
    /// <summary>Craft fight for the ship that sent them, and nobody is blamed for what befalls others, or for an earlier battle.</summary>
    [Test]
    public void WhoeverWasBeatenLearnsWhoDidMost()
    {
        GameLoader.LoadTexts("English");
        Add<BattleFoes>();
        GivenShip("Wasp", hull: 10, type: UnitType.Small);
        var (own, friend, craft) = (Ship(0, 0, 0), Ship(0, 40, 0), Ship(1, 0, 40, "Wasp"));
        var (carrier, raider) = (Foe("Ember_Longdeck", -60), Foe("Ember_Halberd", 60));
        craft.creator = carrier;
        for (var battle = 0; battle < 2; battle++)
        {
            Battle.Send(BattleMessage.BattleStart);
            Assert.That(BattleFoes.Tell(), Is.Empty);
            own.curHp = own.hp;
            Hit(own, 100, from: battle == 0 ? carrier : raider);
            Hit(own, 200, from: craft);
            Hit(own, 200, from: raider);
            Hit(own, 400, from: friend);
            Hit(craft, 5, from: raider);
            Assert.That(BattleFoes.Tell(), Is.EqualTo($"Hardest enemy: {(battle == 0 ? "Carrier" : "Raider")}, 60% of the damage"));
        }
    }

    private static PrefabUnit Foe(string design, float x) =>
        (PrefabUnit)BattleUnitCreator.CreatePrefabUnit(1, design, 1, 0, new Vector3(x, 60, 0), 180)!;
}
