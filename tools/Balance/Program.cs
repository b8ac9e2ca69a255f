// Measures the balance: plays missions again and again without a screen, and tells who won, how long it took and what each part did.
//
//   dotnet run -c Release --project tools/Balance -- RUNS MISSIONS FLEETS OLD=NEW harder=DIFFICULTY worth=PLACE cards odd
//
// RUNS      battles for each mission and fleet; 100 if left out. The n-th battle has the same chances after each change of the tables
// MISSIONS  such as 1,2,3 or 4-12; all if left out or "all"; "signals" for the battles that somebody calls for, "arena" for its fleets
// FLEETS    starter, fitting, strong, advised (see Fleet.cs), or several with commas; all if left out or "all". fitting-3 has grown three levels less
//           The ships of "advised" are as the game's advice left them: other levels, parts, ships=, and worth= are for the rest
// OLD=NEW   puts the part NEW into each place of OLD in these ships, such as WL_Needler=WL_Flak: to see what it does there. Ships change
//           in the same way: MF_ChangJian_Newbie2=Yard_Lantern
// ships=    how many go, up to 5: three if left out
// harder=   a difficulty from 1 on, for fleets that have won all missions
// worth=    what each part is worth that fits there, such as worth=ModuleNormal for all such places of the fleet or worth=WeaponHeavy2 for
//           one of each ship. Cards count for much: let the computer play them. 25 battles in missions 3, 5 and 7 tell 4 % from nothing
//           Captains have their place in ModuleHero2: a ship without the first one does not fight
// cards     the computer plays the first ship's cards too. Without it they rest, as with a player who only watches
// odd       tells who stands idle, is held, trembles or wavers: after a change of minds, moves or hulls
// Printed are the hull that is left after a victory, the seconds with nobody to fight, and for each ship how often it was lost and what it
// did in a battle: damage, "+" for healing, "=" for what its shield held, "-" for missiles shot down.
// Faults of the game are printed, and count in the exit code.
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

var places = args.Where(word => word is not ("cards" or "odd") && !word.Contains('=')).ToArray();
var oddities = args.Contains("odd") ? new Oddities() : null;
var runs = places.Length > 0 ? int.Parse(places[0], CultureInfo.InvariantCulture) : 100;
foreach (var swap in args.Where(word => word.Contains('=')).Select(word => word.Split('=')))
    Fleet.swaps[swap[0]] = swap[1];
Fleet.swaps.Remove("harder", out var difficulty);
var isChanged = Fleet.swaps.Count > 0;
if (Fleet.swaps.Remove("ships", out var ships))
    Fleet.size = int.Parse(ships, CultureInfo.InvariantCulture);
Fleet.swaps.Remove("worth", out var place);
Fleet[] fleets = places.Length < 3 || places[2] == "all" ? Array.FindAll(Fleet.all, fleet => !(isChanged && fleet.isAdvised))
    : [.. places[2].Split(',').Select(Fleet.Named)];
if (Array.Exists(fleets, fleet => fleet.isAdvised && (isChanged || fleet.name != "advised")))
{
    Console.Error.WriteLine("The ships of \"advised\" can't be changed: it goes without other levels, parts, ships= and worth=");
    return 2;
}

var folder = Directory.CreateTempSubdirectory("balance");
DataFolder.persistent = folder.FullName;

// Long measurements are often broken off, which passes by every "finally".
PosixSignal[] breaks = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
var watches = breaks.Select(signal => PosixSignalRegistration.Create(signal, _ => folder.Delete(recursive: true))).ToList();
try
{
    if (Array.Exists(fleets, fleet => fleet.isAdvised))
        Career.Play();
    Field.Open(cards: args.Contains("cards"));
    var missions = places is [_, "signals", ..] ? InfoMission.GetMissionList("Signal")!
        : places is [_, "arena", ..] ? ArenaRecord.rivals
        : InfoMission.defaultMissionList.missions.Where(m => Chosen(1, m.id)).ToList();
    if (difficulty is not null)
        missions = missions.ConvertAll(mission => mission.At(int.Parse(difficulty, CultureInfo.InvariantCulture)));
    if (place is not null)
        foreach (var fleet in fleets)
            Worth.Measure(place, missions, fleet, runs);
    else
    {
        Console.WriteLine($"{"mission",-20}{"fleet",-10}{"won",5}{"minutes",16}{"from",6}{"to",6}{"hull",7}{"quiet",7}");
        foreach (var mission in missions)
            foreach (var fleet in fleets)
                Measure(mission, fleet);
    }
}
finally
{
    watches.ForEach(watch => watch.Dispose());
    folder.Delete(recursive: true);
}

return Faults.count > 0 ? 1 : 0;

void Measure(InfoMissionList.Mission mission, Fleet fleet)
{
    var (clock, tally) = (Stopwatch.StartNew(), new SceneObject("Tally").Add<Tally>());
    for (var run = 1; run <= runs; run++)
        Field.Fight(mission, fleet, run, tally, oddities);
    tally.Print($"{mission.id + " " + VaelLocalization.GetScene("Mission", mission.name),-20}{fleet.name,-10}");
    if (fleet.isAdvised)
        Console.WriteLine("  " + Career.About(Fleet.StageOf(mission)));
    Console.WriteLine(FormattableString.Invariant($"  {tally.seconds / clock.Elapsed.TotalSeconds:0} times faster than real time\n"));
    oddities?.Print();
    tally.sceneObject.Destroy();
}

bool Chosen(int place, int id) => places.Length <= place || places[place] == "all" || places[place].Split(',').Any(range =>
{
    var ends = range.Split('-').Select(text => int.Parse(text, CultureInfo.InvariantCulture)).ToArray();
    return id >= ends[0] && id <= ends[^1];
});
