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
            var state = VaelLocalization.GetUI("FleetSuggest", canUpgrade ? "AutoUpgradeDesc_Yes" : "AutoUpgradeDesc_No");
            var star = starText;

            // Where all levels are there, the star is the answer, and the reason would only hide it.
            var reason = limitByLevel && star != "" ? "" : upgradeCheckMsg;
            return Lines(state, reason, star);
        }
    }

    public static bool CheckIsNeedShow() => canUpgrade = fleetSuggestUpgrade.CanUpgrade(out upgradeCheckMsg, out limitByLevel);

    public static bool IsEmpty() => !canUpgrade;

    /// <param name="onUpgraded">Says whether the window stays open.</param>
    public void Init(Func<bool> onUpgraded)
    {
        CheckIsNeedShow();
        textDesc.text = stateText;
        buttonUpgrade.sceneObject.isActive = canUpgrade;
        buttonUpgrade.textTips!.text = AmountChange.Create(AmountClazz.Account, "Money", fleetSuggestUpgrade.dtrlFleetSuggetUpgrade.moneyCost)
            .ToString(VaelAmount.Format.ThousandSeparated);
        OperButton.PlaceWords(buttonUpgrade);
        buttonUpgrade.AddListener(_ => Raise(onUpgraded));
    }

    private static string Lines(params string[] texts) => string.Join('\n', texts.Where(static text => text != ""));

    private void Raise(Func<bool> onUpgraded)
    {
        // Planned anew: money may have come or gone since the box opened.
        var isAny = fleetSuggestUpgrade.Do(out _, out var result, out _);
        var request = isAny ? fleetSuggestUpgrade.Commit() : null;
        var isBought = request is { isError: false };
        ZTAudioPlayer.PlayOneShot(isBought ? ZTAudio.LevelUp : ZTAudio.UIError);
        if (isAny && !isBought)
            return;
        if (isBought)
            FullScreenBlockController.ShowInputBlockRspWaitingScreen(request!);

        // A window that stays has the answer among its own words: above the button it would hide them.
        if (!isBought || onUpgraded())
            textDesc.text = Lines(result, starText);
        else
            VaelPopupTextWindow.ShowBeside(result, buttonUpgrade.rect!);
    }
}
