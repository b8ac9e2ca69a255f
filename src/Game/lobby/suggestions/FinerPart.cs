/// <summary>A fine part of the store that beats a plain one with stars as soon as it has as many itself. Its score hides that while it has none.</summary>
public class FinerPart
{
    /// <summary>Stars are dearer for a fine part, so a little more is not enough.</summary>
    private const float Clearly = 1.15f;

    private readonly DataPart _part, _present;
    private readonly CustomUnit _ship;
    private readonly Slot _slot;
    private readonly ConsumeList _price = [];
    private readonly int _score, _rivalScore;

    private FinerPart(DataPart part, CustomUnit ship, Slot slot)
    {
        (_part, _ship, _slot) = (part, ship, slot);
        _present = slot.partPlugin!.dataPart!;
        var grown = part.Clone();
        for (; grown.star < _present.star; grown.star++)
            _price.AddRange(PartInfoOperButtonInfoStarUp.Costs(grown));
        var levelUp = CoreFleetSuggestPartChange.LevelUp(ship, grown);
        if (levelUp.moneyCost > 0)
            _price.Add(new ConsumeAccount(AccountType.Money, levelUp.moneyCost));
        _price.Summary();
        _score = grown.ScoreAt(grown.level + levelUp.levelAdd);
        _rivalScore = _present.ScoreAt(_present.level + CoreFleetSuggestPartChange.LevelUp(ship, _present).levelAdd);
    }

    /// <summary>The one that brings most, of those that the player can pay for.</summary>
    public static ShipWish? Wish()
    {
        // What is good elsewhere as it is needs no stars.
        var placed = CoreCustomUnitPartAnalytic.Analyze(CoreFleetSuggestShip.staying, useNewPartOnly: false).Select(static place => place.suggest).ToHashSet();
        var spare = WorldData.parts.all.Values.Where(part =>
            part is { isInstalled: false, isLock: false, isSim: false } && !placed.Contains(part) && !ZTMsgBoxFleetSuggest.IsRefused(part)).ToArray();
        return (from ship in CoreFleetSuggestShip.staying
                from slot in PartFitting.OpenPlaces(ship)
                let present = slot.partPlugin.Live()?.dataPart
                where present is { star: > 0, isSim: false, sub: not (PartSub.ModuleHero or PartSub.ModuleDefence or PartSub.ModuleNormal) }
                from part in spare
                where part.quality > present.quality && PartFitting.Fits(part, ship, slot, out _)
                    && !CoreCustomUnitPartAnalyticSlotInfo.HasOtherTask(part, present)
                select new FinerPart(part, ship, slot))
            .Where(static finer => finer._price is { Count: > 0, isAllBalanceEnoughOrPicked: true } && finer._score > finer._rivalScore * Clearly)
            .MaxBy(static finer => finer._score - finer._rivalScore)?.ToWish();
    }

    private ShipWish ToWish() => new(
        VaelLocalization.FormatUIType("FleetSuggest", "FinerPart", PartDefine.GetNameText(_part.name), PartDefine.GetNameText(_present.name), _ship.nickName),
        VaelLocalization.GetUI("FleetSuggest", "ChangeAndRaise"), Fit, ShipWish.Price(_price), _score - _rivalScore,
        VaelLocalization.FormatUIType("FleetSuggest", "FinerPartFitted", PartDefine.GetNameText(_present.name)));

    private void Fit(Action then)
    {
        while (_part.star < _present.star)
            if (_part.DTRL_StarUp(PartInfoOperButtonInfoStarUp.Costs(_part)) is null or { isError: true })
                return;
        var place = new CoreCustomUnitPartAnalyticSlotInfo(_ship, _slot);
        place.Take(_part);
        ZTAudioPlayer.PlayOneShot(ZTAudio.PartInstall);
        CoreFleetSuggestPartChange.Fit(place, raises: true);
        then();
    }
}
