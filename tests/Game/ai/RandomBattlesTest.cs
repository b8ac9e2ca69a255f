/// <summary>Fleets drawn from all that the game has, which fight until one side has no large ship left.</summary>
public class RandomBattlesTest : MindTest
{
    private const float MostSeconds = 900;

    // Without those that never move: two of them would wait for each other.
    private static readonly string[] _cruisers =
    [
        "Ember_Anvil", "Ember_Halberd", "Ember_Hive", "Ember_Kolm", "Ember_Longdeck", "Ember_Maul", "Ember_Scout", "Ember_Volley",
    ];

    private static readonly string[] _captains =
    [
        "SuperUnitAI_Normal", "SuperUnitAI_Calm", "SuperUnitAI_MangZhuang", "SuperUnitAI_HouPai", "SuperUnitAI_XieZuo",
    ];

    private static readonly string[] _others = ["Outrider", "Pike", "Swift", "Wren", "Moth", "Heron", "Crane", "Shrike"];

    [Test]
    public void EachEndsAndTheSameSeedGivesTheSameBattle([Values(1, 2, 3)] int seed)
    {
        var first = Fight(seed);
        Assert.That(first.isOver, "it ends");
        Assert.That(Fight(seed), Is.EqualTo(first));
    }

    [Test, Explicit("takes minutes")]
    public void TwoHundredEnd()
    {
        var endless = Enumerable.Range(100, 200).Where(seed => !Fight(seed).isOver).ToList();
        Assert.That(endless, Is.Empty);
    }

    /// <summary>In a game that has just begun.</summary>
    private (bool isOver, float seconds, ulong fingerprint) Fight(int seed)
    {
        EndBattle();
        EndEngine();
        BeginEngine();
        BeginBattle();
        WakeAll();
        VaelRandom.Seed(seed);
        for (var side = 0; side < 2; side++)
            for (var i = VaelRandom.Range(3, 13); i > 0; i--)
            {
                var name = One(i == 1 || VaelRandom.Range(0, 2) == 0 ? _cruisers : _others);
                if (Minded(side, name, i * 22 - 130, (side * 2 - 1) * VaelRandom.Range(60, 110)) is AssembleUnit ship)
                    UnitAILogicFactory.Create(One(_captains), ship);
            }

        var passed = 0f;
        for (; passed < MostSeconds && !IsOver(); passed += 1)
            Run(1);
        return (IsOver(), passed, Fingerprint());
    }

    private static string One(string[] names) => names[VaelRandom.Range(0, names.Length)];
    private static bool IsOver() => !UnitManager.ExistUnit(default, 0, 0, UnitType.LvLarge) || !UnitManager.ExistUnit(default, 1, 0, UnitType.LvLarge);
}
