/// <summary>What a ship of the fleet waits for that its commander decides: a star, for the hull or for a part that can't grow without one, or a lesson for the crew.</summary>
/// <param name="answer">The word on the button that opens the window for it.</param>
public record ShipWish(string text, string answer, Func<VaelModalDialog> open)
{
    private const string Texts = "FleetSuggest";

    public static ShipWish? Next() => Star() ?? Lesson() ?? GunStar();

    /// <summary>Whoever can't grow without a star comes before those who would only like one.</summary>
    public static ShipWish? Star()
    {
        if (HeldBack() is { } held)
        {
            var part = UnitSources.GetPart(held)!;
            var carrier = (CustomUnit)part.unit!;
            return new(part == carrier.rootPart ? Say("ShipStar", carrier.nickName) : Say("PartStar", part.nameText, carrier.nickName),
                VaelLocalization.GetUI(Texts, "GiveStar"), () => OpenStars(part, HeldBack));
        }

        return ShipStars.Next() is var rising && rising != null
            ? new(Say("Stars", rising.nickName), VaelLocalization.GetUI(Texts, "GiveStar"), () => OpenStars(rising.rootPart!, HeldBack))
            : null;
    }

    private static ShipWish? Lesson() => CoreFleetSuggestShip.staying.Find(ship => CrewPoints.CountLeft(ship.dataCustomUnit!) > 0) is var learning && learning != null
        ? new(Say("CrewPoint", learning.nickName), VaelLocalization.GetUI(Texts, "Teach"), () => CrewWindow.Open(learning))
        : null;

    /// <summary>What metal is left for once the hulls have theirs: no star does more for so little.</summary>
    private static ShipWish? GunStar()
    {
        if (RisingGun() is not { } gun)
            return null;
        var part = UnitSources.GetPart(gun)!;
        return new(Say("GunStar", part.nameText, ((CustomUnit)part.unit!).nickName), VaelLocalization.GetUI(Texts, "GiveStar"), () => OpenStars(part, RisingGun));
    }

    private static DataPart? RisingGun() => CoreFleetSuggestShip.staying.SelectMany(CoreFleetSuggestUpgrade.PartsOf)
        .Where(static part => part is { sub: PartSub.WeaponHeavy, isSim: false } && PartInfoOperButtonInfoStarUp.IsPossible(part))
        .OrderBy(static part => part.star).FirstOrDefault();

    private static DataPart? HeldBack() =>
        PartInfoOperButtonInfoStarUp.HeldBack(CoreFleetSuggestShip.staying.SelectMany(CoreFleetSuggestUpgrade.PartsOf)).FirstOrDefault(PartInfoOperButtonInfoStarUp.IsPossible);

    /// <summary>A fleet may have twenty such parts: after a star the window goes on to the next of them.</summary>
    private static VaelModalDialog OpenStars(Part part, Func<DataPart?> findNext)
    {
        MessageBoxPartStarUp window = null!;
        window = MessageBoxPartStarUp.ShowWindow(part, GoOn);
        return window;

        void GoOn()
        {
            CoreFleetSuggestUpgradeCustomUnit.ShowLevels((CustomUnit)window.part.unit!);
            if (findNext() is { } next)
                window.Init(UnitSources.GetPart(next)!, GoOn);
        }
    }

    private static string Say(string name, params object[] values) => VaelLocalization.FormatUIType(Texts, name, values);
}
