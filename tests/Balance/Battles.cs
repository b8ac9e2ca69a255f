/// <summary>Many battles, and what guns, cards, craft and ships did in all of them.</summary>
public sealed class Battles
{
    private const string Hit = "hits for", Play = "is played", ShootDown = "shoots down a missile";

    /// <summary>By the signs of the tally.</summary>
    private static readonly (string sign, string did)[] _deeds = [("", Hit), ("+", "mends"), ("=", "holds"), ("-", ShootDown)];

    private readonly Watch _watch = new SceneObject("Watch").Add<Watch>();
    /// <summary>
    /// One entry for each name and deed, kept over all battles. Count makes entries even for deeds
    /// that never happened, so that the time without them counts, too.
    /// </summary>
    private readonly Dictionary<(string who, string did), Deeds> _deedsOf = [];
    private int _count;

    /// <summary>Its watch sleeps until a battle of its own.</summary>
    public Battles() => _watch.enabled = false;

    /// <summary>All parts, cards, craft and ships that were there.</summary>
    public IEnumerable<string> cast => [.. _deedsOf.Keys.Select(deeds => deeds.who), .. _watch.ships.Keys, .. _watch.bonuses.Keys];

    /// <param name="lightGunsFire">Computers seldom order them to.</param>
    public (bool won, double minutes) Fight(InfoMissionList.Mission mission, Fleet fleet, int seed, bool lightGunsFire = false)
    {
        // Shared by all fleets and read while ships are built: set it before the battle, or the
        // fleet has the size of the last one.
        Fleet.size = mission.missionType == ArenaRecord.Kind ? ArenaRecord.MostShips : 3;
        _watch.BeginBattle(lightGunsFire);
        var tally = new SceneObject("Tally").Add<Tally>();
        Field.Fight(mission, fleet, seed, tally);
        _watch.enabled = false;
        // Needs the tally and the watch as this battle left them, so it stands before the tally is
        // destroyed.
        Count(tally);
        tally.sceneObject.Destroy();
        return (tally.won > 0, tally.seconds / 60);
    }

    /// <param name="known">Of these enough is told elsewhere.</param>
    public void Tell(HeldText text, string title, IReadOnlySet<string> known)
    {
        // Count gives everybody it meets just one entry for playing, whether he is played or not.
        // So these entries list each name once, ToDictionary finds no duplicate, and their battles
        // are those in which he was there.
        text.Part(title, _deedsOf.Where(deeds => deeds.Key.did == Play && !known.Contains(deeds.Key.who))
            .ToDictionary(deeds => deeds.Key.who, deeds => deeds.Value.presence.battles));
        // Entries in which nothing ever happened are left out here; most names have some, since
        // each is given all kinds of deeds.
        foreach (var ((who, did), deeds) in _deedsOf)
            if (deeds.presence.active > 0 && !known.Contains(who))
                TellDeeds(text, who, did, deeds);
        foreach (var (name, ship) in _watch.ships)
            if (!known.Contains(name))
                text.Add($"{name} has a hull of {HeldText.Round(ship.hull)}{If("defence", ship.defence)}{If("speed", ship.speed)}");
        foreach (var (name, all) in _watch.bonuses)
            if (!known.Contains(name))
                text.Add($"{name} brings {string.Join(", ", all.Select(bonus => $"{bonus.Key} {HeldText.Round(bonus.Value)}"))}");
        foreach (var ((who, name), effect) in _watch.effects)
            if (!known.Contains(who))
                TellEffect(text, who, name, effect);
    }

    private void TellDeeds(HeldText text, string who, string did, Deeds deeds)
    {
        // Cards played and missiles shot down have no amount worth telling, only how often they
        // come: "X is played every 12 s", but "X mends 40 every 3 s". Their doubts leave out the
        // sum for the same reason.
        var isCounted = did is Play or ShootDown;
        var each = isCounted ? "" : HeldText.Round(deeds.each) + " ";
        // Only hits have a type of damage. The space belongs to the word, so that a missing one
        // leaves no gap in the line.
        var kind = did == Hit && _watch.damageTypes.TryGetValue(who, out var type) ? $"{type} " : "";
        text.Add($"{who} {did} {each}{kind}every {HeldText.Round(deeds.interval)} s", deeds.GetDoubts(withSum: !isCounted), deeds.presence);
    }

    private void TellEffect(HeldText text, string who, string name, Watch.Effect effect)
    {
        var time = effect.longest > 0 ? $" for {HeldText.Round(effect.longest)} s" : "";
        var numbers = string.Concat(effect.numbers.Select(number => If(number.Key, number.Value)));
        // In how many battles the effect could have come: those of its giver, or all battles where
        // the giver has no entry of his own. The battles in which it did come are set against
        // this.
        var battles = _deedsOf.TryGetValue((who, Play), out var giver) ? giver.presence.battles : _count;
        text.Add($"{who}{(name == who ? "" : $" gives {name}")}{time}{numbers}", presence: new(battles, effect.battles.Count));
    }

    private void Count(Tally tally)
    {
        _count++;
        var deeds = tally.deeds;
        // Goes by those whom the watch has timed: what the tally holds of others is not added.
        foreach (var (who, seconds) in _watch.seconds)
        {
            // The sign is put before the name to find the group in the tally: for "X", "+X" is
            // what it mends and "=X" what it holds. Without such a group the sums are zero, but
            // the seconds still count.
            foreach (var (sign, did) in _deeds)
                Of(who, did).Add(deeds[sign + who].Sum(deed => deed.sum), deeds[sign + who].Sum(deed => deed.times), seconds);
            Of(who, Play).Add(0, _watch.played.GetValueOrDefault(who), seconds);
        }

        Deeds Of(string who, string did) => _deedsOf.TryGetValue((who, did), out var known) ? known : _deedsOf[(who, did)] = new Deeds();
    }

    /// <summary>
    /// Brings its own comma, so that pieces can be joined without asking which are there; a zero
    /// leaves nothing.
    /// </summary>
    private static string If(string what, float number) => number == 0 ? "" : $", {what} {HeldText.Round(number)}";
}
