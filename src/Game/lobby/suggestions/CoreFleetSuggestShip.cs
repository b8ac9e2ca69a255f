/// <summary>The best ship that waits in the dock, where the fleet would be stronger with it.</summary>
/// <param name="instead">Whose place it takes; null for a free one.</param>
public record CoreFleetSuggestShip(ZT2GenericSource ship, ZT2GenericSource? instead)
{
    /// <summary>Nobody changes ships for a little.</summary>
    private const float Trifle = 1.1f;

    /// <summary>
    /// Whom advice is for: the ships that fly now, but for one that should make room. Whoever has left the better one at home himself keeps them all.
    /// </summary>
    public static List<CustomUnit> staying
    {
        get
        {
            var leaving = Find() is { instead: { } weakest, ship.id: var better } && !IsLeftAtHome(better) ? weakest.id : 0;
            // While the lobby loads, some are not there yet.
            return [.. ZTFleetUseEditorUIEvent.GetCustomUnits().Where(id => id != leaving).Select(UnitSources.GetCustomUnit).Where(ship => ship != null).Select(ship => ship!)];
        }
    }

    /// <summary>
    /// The numbers of the ships that stay at home, whose parts the others may have. The one that would make the fleet stronger keeps its own, also where
    /// the player has left it himself: whoever asks is still told to fly with it.
    /// </summary>
    public static HashSet<int> lenders
    {
        get
        {
            var better = Find()?.ship.id;
            return [.. from ship in ZT2GenericSourceList.own?.strongestFirst ?? []
                       where ship.id != better && ship.unit is CustomUnit && !ZTFleetUseEditorUIEvent.IsInUse(ship)
                       select ship.id];
        }
    }

    public int scoreGain => ship.score - (instead?.score ?? 0);

    public static CoreFleetSuggestShip? Find()
    {
        var ships = (ZT2GenericSourceList.own?.strongestFirst ?? []).ToLookup(ZTFleetUseEditorUIEvent.IsInUse);
        if (ZTFleetUseEditorUIEvent.hasRoom)
            return ships[false].FirstOrDefault() is { } waiting ? new(waiting, null) : null;
        // Who drills is needed for that, whatever his score.
        var (best, weakest) = (ships[false].FirstOrDefault(IsForFights), ships[true].LastOrDefault(IsForFights));
        return best is not null && weakest is not null && best.score > weakest.score * Trifle ? new(best, weakest) : null;
    }

    /// <summary>The player took this ship out of the fleet himself, and knows why.</summary>
    public static bool IsLeftAtHome(int ship) => ZTWorldData.userState.dialog.Contains($"StrongerShip{ship}");

    public void Take() => ZTFleetUseEditorUIEvent.Take(ship, instead);

    private static bool IsForFights(ZT2GenericSource ship) =>
        ship.unit is CustomUnit { unitSimType: not UnitSimType.Mine } own && !(own.hasMineWeapon && CoreCustomUnitPartAnalytic.isOreWanted);
}

/// <summary>A better ship, and whose place it would take.</summary>
public class ZTFleetSuggestShipPanel : EngineComponent
{
    private CoreFleetSuggestShip? _advice;

    public ShipPicture picture, pictureOld;
    public Text textShip, textScore;
    public VaelButton buttonTake;

    public void Init(Action onTaken)
    {
        buttonTake.AddListener(_ =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UnitUse);
            _advice!.Take();
            onTaken();
        });
        Refresh();
    }

    public void Refresh()
    {
        _advice = CoreFleetSuggestShip.Find();
        sceneObject.isActive = _advice is not null;
        if (_advice is not { ship: var ship, instead: var old })
            return;
        picture.Show(ship);
        pictureOld.Show(old);
        textShip.text = old is null ? ship.unitAgentNameText
            : VaelLocalization.FormatUIType("FleetSuggest", "ShipInstead", ship.unitAgentNameText, old.unitAgentNameText);
        textScore.text = VaelLocalization.FormatUIType("FleetSuggest", "ScoreGain", VaelAmount.FormatThousandSeparated(_advice.scoreGain));
        OperButton.PlaceWords(buttonTake);
    }
}
