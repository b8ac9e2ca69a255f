/// <summary>Ships of the game that think for themselves, as the driver lets them do in a real battle.</summary>
public abstract class MindTest : BattleTest
{
    /// <summary>What the driver does with all who come and go.</summary>
    [SetUp]
    public void WakeAll()
    {
        UnitManager.onUnitValid = Wake;
        UnitManager.onUnitLeave = static unit => unit.aiLogic.OnUnitLeave();
        UnitManager.onUnitFree = static unit =>
        {
            unit.aiLogic.OnUnitFree();
            unit.aiLogic.enabled = false;
        };
    }

    /// <summary>A ready-made ship, or a simple one, at work.</summary>
    protected static Unit Minded(int side, string design, float x, float y, float? heading = null)
    {
        var ship = SimpleUnitDefine.GetItem(design) is null
            ? UnitManager.CreatePrefabUnit(Battle.players[side]!, design, 1, 0)!
            : (Unit)UnitManager.CreateSimpleUnit(Battle.players[side]!, design, 1, 0)!;
        ship.MoveCtrlResetPosition(new Vector3(x, y, 0), heading ?? side * 180);
        ship.Valid();
        return ship;
    }

    private static void Wake(Unit ship)
    {
        ship.aiLogic.enabled = true;
        UnitAILogicFactory.CreateAI(ship);
        ship.aiLogic.Init();
        ship.aiLogic.OnUnitPrepared();
    }

    /// <summary>All definitions of the game in whose files this text stands.</summary>
    protected static IEnumerable<string> Having(string folder, string text) =>
        from file in ContentFolder.roots.Select(r => Path.Combine(r, "Data", folder)).Where(Directory.Exists).SelectMany(Directory.GetFiles)
        where File.ReadAllText(file).Contains(text, StringComparison.Ordinal)
        select Path.GetFileNameWithoutExtension(file);

    protected static UnitAI Mind(Unit ship) => ship.aiLogic.unitAI!;

    /// <summary>Notes what the crew of a ship says, and draws what it has in mind.</summary>
    protected sealed class Crew : UnitView
    {
        public readonly List<string> words = [];

        public static Crew Of(Unit ship)
        {
            var crew = ship.sceneObject.Add<Crew>();
            crew.indicatorSet = new UnitAIActionIndicatorSet(ship);
            ship.viewCtrl = crew;
            return crew;
        }

        public override void Update() => indicatorSet.Update();
        public override void HeroWord(string wordName, Module? hero = null) => words.Add(wordName);
        public override void HeroWordSkill(Skill skill, string wordName, Module? hero = null) => HeroWord(wordName);
    }

    /// <summary>True when it came to pass in time.</summary>
    protected bool RunUntil(float seconds, Func<bool> isSo)
    {
        for (var passed = 0f; passed < seconds && !isSo(); passed += 0.1f)
            Run(0.1f);
        return isSo();
    }
}
