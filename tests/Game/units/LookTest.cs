/// <summary>What is seen of ships tells how they are.</summary>
public class LookTest : MindTest
{
    private static IEnumerable<string> all => Having("Define/SimpleUnit", "<").Union(Having("Define/PrefabUnit", "<"));

    /// <summary>Scars and fires, what forbids something, and in the end the ship itself.</summary>
    [TestCaseSource(nameof(all))]
    public void NothingIsSeenLongerThanItLasts(string design)
    {
        StartScripts();
        UnitManager.onUnitValid = null;
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var before = Seen();
        var ship = Come();
        Pass(seconds: 5);
        var whole = Seen();
        Assert.That(whole, Is.Not.EqualTo(before), "it can't be seen");

        ship.ForbidMove(null, default, 1);
        ship.ForbidWeapon(null, default, 1);
        ship.ForbidSkill(null, default, 1);
        ship.ForbidMedic(null, default, 1);
        ship.curHp = ship.hp / 4;
        for (var i = 0; i < 4; i++)
            Hit(ship, 1);
        Pass(seconds: 1);
        ship.curHp = ship.hp;
        Pass(seconds: 5);
        Assert.That(Seen(), Is.EqualTo(whole), "when it is whole again");

        ship.ForbidMove(null, default, 99);
        ship.ForbidWeapon(null, default, 99);

        // The Gatehouse has a second wall behind the first.
        for (var wall = 0; wall < 2 && ship != null && ship.isAlive; wall++)
        {
            ship.curHp = 0;
            Pass(seconds: 20);
        }

        // Of a fortress the wreck stays as long as the battle.
        if (SceneObject.FindOne<BattleObjectUnitWreckage>() != null)
            BattleObjectManager.Clear();
        Pass(seconds: 1);
        Assert.That(Seen(), Is.EqualTo(before), "when it is gone");
        Come();
        Pass(seconds: 5);
        Assert.That(Seen().Split(", "), Is.SubsetOf(whole.Split(", ")), "of the last one nothing is left on the next one");

        Unit Come() => SimpleUnitDefine.GetItem(design) is null
            ? BattleUnitCreator.CreatePrefabUnit(1, design, 1, 0, default, 0)!
            : BattleUnitCreator.CreateSimpleUnit(1, design, 1, 0, default, 0)!;
    }

    /// <summary>In the frames of a slow machine.</summary>
    private static void Pass(float seconds)
    {
        for (var i = 0; i < seconds * 15; i++)
            GameLoop.Step(1 / 15f);
    }

    /// <summary>Lamps pulse, and lightning is another picture in each moment.</summary>
    private static string Seen() => string.Join(", ", Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<Renderer>())
        .Where(shown => shown.isActiveAndEnabled && shown.sceneObject.layer != LayerManager.HiddenLayer)
        .Where(shown => shown is not ParticleSystem { isPlaying: false } and not SpriteRenderer { opacity: 0 })
        .Where(shown => shown.name != "HullDamageOverlay" || shown.sharedMaterial!.GetFloat("_FullAlphaDissolveFade") > 0)
        .Select(shown => $"{shown.name} {(shown as SpriteRenderer)?.sprite.Live()?.name.TrimEnd('1', '2', '3')}").GroupBy(name => name)
        .OrderBy(kind => kind.Key, StringComparer.Ordinal).Select(kind => $"{kind.Count()} {kind.Key}"));
}
