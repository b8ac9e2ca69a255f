/// <summary>Raises the whole fleet with one touch, or says why it can't grow. Names a star that could be paid, too.</summary>
public class ZTFleetSuggestFleetUpgradePanel : EngineComponent
{
    public static readonly CoreFleetSuggestUpgrade fleetSuggestUpgrade = new();

    public static string upgradeCheckMsg = "";
    public static bool canUpgrade, limitByLevel;

    public VaelButton buttonUpgrade;
    public Text textDesc;

    /// <summary>Names a star that could be paid; empty without one.</summary>
    public static string starText => ShipStars.Tell(ZTFleetUseEditorUIEvent.ships);

    public static string stateText
    {
        get
        {
            var who = !canUpgrade ? "No" : fleetSuggestUpgrade.dtrlFleetSuggetUpgrade.isOnlyCraft ? "Craft" : "Yes";
            var state = VaelLocalization.GetUI("FleetSuggest", "AutoUpgradeDesc_" + who);
            var star = starText;

            // Where all levels are there, the star is the answer, and the reason would only hide it.
            var reason = limitByLevel && star != "" ? "" : upgradeCheckMsg;
            return string.Join('\n', new[] { state, reason, star }.Where(static line => line != ""));
        }
    }

    public static bool CheckIsNeedShow() => canUpgrade = fleetSuggestUpgrade.CanUpgrade(out upgradeCheckMsg, out limitByLevel);

    public static bool IsEmpty() => !canUpgrade;

    public void Init(Action onUpgraded)
    {
        CheckIsNeedShow();
        textDesc.text = stateText;
        buttonUpgrade.sceneObject.isActive = canUpgrade;
        buttonUpgrade.textTips.Live()?.text = AmountChange.Create(AmountClazz.Account, "Money", fleetSuggestUpgrade.dtrlFleetSuggetUpgrade.moneyCost)
            .ToString(VaelAmount.Format.ThousandSeparated);
        OperButton.PlaceWords(buttonUpgrade);
        buttonUpgrade.AddListener(_ => Raise(onUpgraded));
    }

    private void Raise(Action onUpgraded)
    {
        // Planned anew: money may have come or gone since the box opened.
        var isAny = fleetSuggestUpgrade.Do(out _, out var result, out _);
        var request = isAny ? fleetSuggestUpgrade.Commit() : null;
        var isBought = request is { isError: false };
        ZTAudioPlayer.PlayOneShot(isBought ? ZTAudio.LevelUp : ZTAudio.UIError);
        if (isBought || !isAny)
            VaelPopupTextWindow.ShowBelow(result, rect!);
        if (!isBought)
            return;
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(request!);
        onUpgraded();
    }
}
