/// <summary>Goes through all that players can have: each thing has a ship that can carry it, and changes what that ship can do.</summary>
public class GoodsTest : BattleTest
{
    private const int HighestLevel = 20;

    /// <summary>All that stars wake is awake.</summary>
    private const int Stars = 10;

    private readonly List<string> _idle = [];
    private readonly Dictionary<Unit, string> _usual = [];
    private List<PartDefine.Item> _parts = [];
    private List<PrefabUnit> _ships = [];
    private int _built;

    private static PlayerData side => Battle.players[0]!;

    [Test]
    public void EachChangesAShipThatCanHaveIt()
    {
        StartScripts();
        var plans = ContentFolder.roots.Select(root => Path.Combine(root, "Data/Define/CustomUnitTemplate")).Where(Directory.Exists)
            .SelectMany(Directory.GetFiles).Select(file => CustomUnitTemplateDefine.GetPlan(Path.GetFileNameWithoutExtension(file))!);
        var given = plans.SelectMany(plan => plan.places).Select(place => place.name).ToHashSet();
        PartDefine.TraversalEvent(part => _parts.Add(part));
        var hulls = _parts.FindAll(part => part.partType == PartType.MainFrame && given.Contains(part.name));
        _parts = _parts.FindAll(part => part.partType != PartType.MainFrame && (part.weight > 0 || given.Contains(part.name)));
        _ships = [.. hulls.SelectMany(hull => Ships(hull.name))];

        _parts.ForEach(CheckPart);
        InfoAffix.GetAll().ForEach(CheckTrait);
        foreach (var set in _parts.Select(part => part.partSet).Where(name => name != "").Distinct())
            CheckSet(InfoPartSet.Get(set)!);
        Tables.Load<InfoBattleReinforceList>("Data/Define", "BattleReinforce", list =>
        {
            foreach (var gift in list.Values)
                Check(gift.name, Hulls(_ships), _ =>
                {
                    side.globalChars.Add(new BattleReinforce(gift, "", School.GetNext(0)));
                    return side.globalChars.Clear;
                });
        });
        foreach (var hangar in Parts().Where(part => PartDefine.GetItem(part.name)!.isCarrier).DistinctBy(part => part.name).ToArray())
            CheckCraft(hangar);
        Assert.That(_idle, Is.Empty);
    }

    private void CheckPart(PartDefine.Item definition)
    {
        var name = definition.name;
        Part[] places = [.. Parts().Where(part => part.name == name)];
        Check(name, places, part =>
        {
            var (ship, slot) = (part.unit!, part.slotPlug!);
            part.PlugOut();
            return () => part.PlugIn(slot, ship);
        });
        if (places.Length == 0)
            return;

        for (var level = 1; level < HighestLevel; level++)
            Check($"{name}, level {level + 1}", places, part => Grow(part, level + 1, Stars), part => Grow(part, level, Stars));
        for (var star = 0; star < Stars; star++)
            Check($"{name}, star {star + 1}", places, part => Grow(part, 1, star + 1), part => Grow(part, 1, star));

        // Those of captains sleep on all others. What is for the whole ship does not depend on the part that gives it.
        var able = Hulls(_ships.Where(ship => Takes(ship.rootPart!.name, definition)));
        foreach (var gift in places[0].charList.charList.Concat(places[0].charList.charListDisable).Where(c => ReferenceEquals(c.provider, places[0])).ToArray())
        {
            var isForAll = gift.scope == CharScope.Global;
            Check($"{name}: {gift.type}", isForAll ? able : places, part =>
            {
                var (more, to) = (gift.Copy(), isForAll ? side.globalChars.commonChars : part.charList.charList);
                more.provider = isForAll ? DriverCharProvider.inst : part;
                to.Add(more);
                return () => to.Remove(more);
            });
        }
    }

    private void CheckTrait(InfoAffix trait)
    {
        var able = Parts().Where(part => PartDefine.IsRandomDefine(part.name)
            && (InfoAffix._GetEnableFlag(part.partType, part.partSub, part.name) & (trait.enableFlag | trait.enableHalfFlag)) != 0);
        var lower = InfoAffix.Get($"{trait.id[..^1]}{trait.quality - 1}");
        foreach (var places in able.GroupBy(part => trait.scope1 == CharScope.Global ? "" : part.name))
        {
            Check($"{trait.name} ({trait.id}) {places.Key}", [.. places], With(trait), lower is null ? null : With(lower));

            // Beside another value one that does nothing would not show.
            if (trait.charType2 != CharType.None)
                foreach (var isFirst in new[] { true, false })
                    Check($"{trait.name} ({trait.id}) {places.Key}: {(isFirst ? trait.charType1 : trait.charType2)}", [.. places], WithOne(trait, isFirst));
        }

        static Func<Part, Action> With(InfoAffix trait) => part =>
        {
            part.dataPart!.affixIds = [trait.id];
            part.SetStar(part.star);
            return () =>
            {
                part.dataPart.affixIds = [];
                part.SetStar(part.star);
            };
        };

        static Func<Part, Action> WithOne(InfoAffix trait, bool isFirst) => part =>
        {
            var (first, second) = ((trait.charType1, trait.baseValue1, trait.scope1), trait.charType2);
            if (!isFirst)
                (trait.charType1, trait.baseValue1, trait.scope1) = (trait.charType2, trait.baseValue2, trait.scope2);
            trait.charType2 = CharType.None;
            var undo = With(trait)(part);
            return () =>
            {
                ((trait.charType1, trait.baseValue1, trait.scope1), trait.charType2) = (first, second);
                undo();
            };
        };
    }

    private void CheckSet(InfoPartSet set)
    {
        var names = set.partNameList.Select(part => part.value).ToArray();
        var whole = Hulls(_ships.Select(ship => ship.rootPart!.name).Distinct().Select(hull => Build(hull, names, out _))
            .Where(ship => names.All(name => ship.allParts.Any(part => part.name == name))));
        foreach (var gift in set.charList)
            Check($"{set.name}: {gift.name}", whole, _ =>
            {
                var all = set.charList;
                set.charList = [.. all.Where(other => other != gift)];
                return () => set.charList = all;
            });
    }

    /// <summary>Technologies and pilots are for craft.</summary>
    private void CheckCraft(Part hangar)
    {
        // With many stars some dodge as well as anybody can.
        hangar.SetStar(0);
        var (name, bare, branch) = Launch(hangar, craft => (craft.unitName, ShipNumbers.Of(craft), craft.techClass switch
        {
            DefenceType.Light => ZTTalentTechClassify.LightUnit,
            DefenceType.Middle => ZTTalentTechClassify.MiddleUnit,
            _ => ZTTalentTechClassify.HeavyUnit,
        }));
        foreach (var tech in ZTTalentTechDefine.inst.techs.Where(tech => tech.classify == branch || tech.classify == ZTTalentTechClassify.Common))
            for (var level = 1; level <= tech.maxLevel; level++)
            {
                side.talentTech = new DataTalentTechList { techs = [new DataTalentTech(tech.type, level)] };
                side.talentTech.SetGlobal(side.globalChars);
                Note($"{tech.type} {level}");
            }

        side.talentTech = null;
        foreach (var pilot in InfoDriver.GetAllowList(name).Select(InfoDriver.Get))
            foreach (var (type, value) in new[] { (pilot.charType, pilot.valueBase), (pilot.charType2, pilot.valueBase2) })
                if (type != CharType.None)
                {
                    side.globalChars.GetOrCreateUnitNameChars(name).Add(new Characteristic(DriverCharProvider.inst, type, value, CharScope.Global, "", -1, "", -1));
                    Note($"{pilot.name}, {type}");
                }

        void Note(string good)
        {
            if (Launch(hangar, ShipNumbers.Of) == bare)
                _idle.Add($"{name}: {good}");
            side.globalChars.Clear();
        }
    }

    private static Action Grow(Part part, int level, int star)
    {
        var before = (part.levelBase, part.star);
        part.SetLevel(level);
        part.SetStar(star);
        return () =>
        {
            part.SetLevel(before.levelBase);
            part.SetStar(before.star);
        };
    }

    /// <summary>One ship is enough.</summary>
    /// <param name="change">Gives what undoes it.</param>
    /// <param name="from">What it is compared with, unless that is the ship as it was built.</param>
    private void Check(string good, Part[] places, Func<Part, Action> change, Func<Part, Action>? from = null)
    {
        if (!places.Any(part => Try(part, change) != (from is null ? Usual(part.unit!) : Try(part, from))))
            _idle.Add(places.Length == 0 ? $"{good} fits no ship" : good);
    }

    private string Usual(AssembleUnit ship) => _usual.TryGetValue(ship, out var known) ? known : _usual[ship] = Worth(ship);

    private static string Try(Part part, Func<Part, Action> change)
    {
        var (ship, undo) = (part.unit!, change(part));
        ship.Recalc();
        var worth = Worth(ship);
        undo();
        ship.Recalc();
        return worth;
    }

    /// <summary>What the ship and its craft can do. Those that no order launches stay aboard.</summary>
    private static string Worth(AssembleUnit ship)
    {
        var all = ship.skillList.skills;
        var isLaunching = all.Exists(skill => skill.infoSkill.category.instructionType == "CarrierTakeOff");
        var skills = all.FindAll(skill => skill.useMode != SkillUseMode.Carrier || isLaunching);
        var craft = skills.Where(skill => skill.useMode is SkillUseMode.Carrier or SkillUseMode.Frigate).Select(skill => Launch(skill.part!, ShipNumbers.Of));
        return string.Join('\n', craft.Prepend(ShipNumbers.Of(ship, skills)));
    }

    private static T Launch<T>(Part hangar, Func<SimpleUnit, T> look)
    {
        var craft = UnitManager.CreateSimpleUnitNoReg(side, PartDefine.GetCreateUnitName(hangar.name)!, hangar.level, hangar.star, partCreator: hangar)!;
        var seen = look(craft);
        craft.Delete();
        return seen;
    }

    private IEnumerable<Part> Parts() => _ships.SelectMany(ship => ship.allParts);
    private static Part[] Hulls(IEnumerable<PrefabUnit> ships) => [.. ships.Select(ship => ship.rootPart!)];
    private static bool Takes(string hull, PartDefine.Item part) => part.limitMainFrame?.Contains(hull) != false;

    /// <summary>As many as it takes to have each part that fits aboard once, each time among others.</summary>
    private IEnumerable<PrefabUnit> Ships(string hull)
    {
        Given($"Data/Define/PrefabUnit/{hull}.xml", $"<Unit> <Root name='{hull}' /> </Unit>");
        PrefabUnitDefine.Init();
        for (var (i, count) = (0, 1); i < count; i++)
            yield return Build(hull, [], out count);
    }

    /// <param name="wanted">These parts come first.</param>
    /// <param name="choices">The most parts that fit into one place.</param>
    private PrefabUnit Build(string hull, string[] wanted, out int choices)
    {
        var ship = UnitManager.CreatePrefabUnitNoReg(side, hull, 1, Stars, UnitHideFlag.DataOnly)!;
        choices = 1;
        foreach (var (i, slot) in ship.rootPart!.GetAllBelow<Slot>().Index())
        {
            var fitting = _parts.FindAll(part => part.partSub == slot.slotEnable && Takes(hull, part));
            var missing = wanted.Except(ship.GetAllBelow<Part>().Select(part => part.name));
            var part = fitting.Find(part => missing.Contains(part.name)) ?? fitting[(_built + i) % fitting.Count];
            choices = Math.Max(choices, fitting.Count);
            var record = new DataPart(part) { star = Stars, quality = part.quality < 0 ? PartQuality.Set10 : part.quality };
            Part.CreateSinglePartForInstall(record, ship)!.PlugIn(slot, ship);
        }

        _built++;
        ship.Recalc();
        return ship;
    }
}
