/// <summary>Ready-made ships of the game's own content.</summary>
public class AssembledShipTest : BattleTest
{
    [Test]
    public void AShipIsTheSumOfItsParts()
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Halberd", 1, 0)!;
        Assert.That((ship.partError, ship.allParts.Length, ship.heavyWeapons.Count, ship.lightWeapons.Count), Is.EqualTo((false, 7, 1, 2)));
        Assert.That((ship.unitType, ship.heroCaptain != null, ship.cardPointMax), Is.EqualTo((UnitType.Huge, true, 10)));
        Assert.That((ship.hp, ship.curHp), Is.EqualTo((ship.hp, ship.hp)));
        Assert.That(ship.hp, Is.GreaterThan(10000), "the plating counts too");

        var parts = ship.allParts;
        ship.Recalc();
        Assert.That((ship.allParts, ship.heavyWeapons.Count), Is.EqualTo((parts, 1)), "it can be worked out again and again");
    }
}
