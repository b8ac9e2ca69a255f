using System.Text;

/// <summary>What is seen and heard while each gun and each craft fights, and when a craft comes and is lost: a line for each.</summary>
public class GunsSeenTest : MindTest
{
    private const int Pace = 20;

    [Test]
    public void OfEachItsFireAndItsHits()
    {
        StartScripts();
        GivenShip("Small", hull: 1000, type: UnitType.Small);
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var clips = VaelAudioClipManager.CreateManager();
        clips.LoadFromResourceManager("Audio/Game");
        ZTAudioPlayer.Create(clips);
        var (guns, craft) = (new StringBuilder(), new StringBuilder());
        foreach (var gun in Having("Define/Part", "type=\"Weapon\"").Order(StringComparer.Ordinal))
        {
            Given("Data/Define/PrefabUnit/Tried.xml", $"""
                <Unit> <Root name="MF_Halberd" /> <Slot slotName="ModuleHero1" name="MH_Mate" /> <Slot slotName="{PartDefine.GetSub(gun)}1" name="{gun}" /> </Unit>
                """);
            PrefabUnitDefine.Init();
            guns.Append(gun).Append(": ").Append(Watch("Tried")).Append('\n');
        }

        foreach (var name in Having("Define/SimpleUnit", "<SimpleUnit>").Order(StringComparer.Ordinal))
            craft.Append(name).Append(": ").Append(Watch(name)).Append('\n');
        var pages = new SeenPages();
        pages.Write("Guns", $"{guns}");
        pages.Write("Craft, towers and mines", $"{craft}");
        pages.Expect("guns");
    }

    private static IEnumerable<T> All<T>() where T : class => Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<T>());

    /// <summary>Those of shots are called "Tracer-Vael-0-0.00", those that stand free "Vael.Explode.ExplosionSmall". Fires have numbers, and are chosen by chance.</summary>
    private static string NameOf(string effect) => effect.Split('-')[0].Split('.')[^1].TrimEnd('1', '2', '3');

    private string Watch(string name)
    {
        BattleManagers.End();
        Battle.players[0] = new PlayerData { playerId = 0, faction = 0 };
        BattleManagers.Begin();
        WakeAll();
        foreach (var source in All<AudioSource>())
            source.clip = null;
        VaelRandom.Seed(1);
        var (seen, heard) = (new SortedSet<string>(StringComparer.Ordinal), new SortedSet<string>(StringComparer.Ordinal));
        var ship = Minded(0, name, 0, 0);
        foreach (var enemy in new[] { Minded(1, "Target", -5, 45), Minded(1, "Small", 4, ship.boundRadius + 6) })
            enemy.hp = enemy.curHp = 10_000_000;
        ship.model!.PlayEffect("ModelAppear");
        (ship as AssembleUnit)?.LightWeaponFire(1000);
        for (var frame = 0; frame < 14 * Pace; frame++)
        {
            if (frame == 13 * Pace && ship is SimpleUnit)
                ship.SelfDestory();
            GameLoop.Step(1f / Pace);
            seen.UnionWith(All<Effect>().Where(effect => effect is { isFree: false, isEffectEnabled: true }).Select(effect => NameOf(effect.name)));
            seen.UnionWith(All<Bullet>().SelectMany(shot => shot.sceneObject.GetAllBelow<Renderer>()).Where(shown => shown.isActiveAndEnabled && shown is not ParticleSystem).Select(SeenText.Describe));
            heard.UnionWith(All<AudioSource>().Where(source => source.clip != null).Select(source => source.clip!.name.Split('~')[0]));
        }

        return $"{string.Join(", ", seen)}; one hears {string.Join(", ", heard)}";
    }
}
