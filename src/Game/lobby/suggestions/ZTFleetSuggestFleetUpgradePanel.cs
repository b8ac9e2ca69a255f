/// <summary>Raises the whole fleet with one touch.</summary>
public class ZTFleetSuggestFleetUpgradePanel : EngineComponent
{
    private readonly CoreFleetSuggestUpgrade _upgrade = new();

    public VaelButton buttonUpgrade;
    public Text textDesc;

    public bool isEmpty { get; private set; }

    public void Init(Action onUpgraded)
    {
        isEmpty = !_upgrade.Do();
        textDesc.text = VaelLocalization.GetUI("FleetSuggest", isEmpty ? "AutoUpgradeDesc_No" : "AutoUpgradeDesc_Yes");
        buttonUpgrade.sceneObject.isActive = !isEmpty;
        buttonUpgrade.textTips!.text = AmountChange.Create(AmountClazz.Account, "Money", _upgrade.moneyCost).ToString(VaelAmount.Format.ThousandSeparated);
        OperButton.PlaceWords(buttonUpgrade);
        buttonUpgrade.AddListener(_ =>
        {
            if (_upgrade.Commit() is null or { isError: true })
                return;
            ZTAudioPlayer.PlayOneShot(ZTAudio.LevelUp);
            onUpgraded();
        });
    }
}
