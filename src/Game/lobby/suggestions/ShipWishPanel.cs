/// <summary>One wish, what it brings, and the button that grants it.</summary>
public class ShipWishPanel : EngineComponent
{
    public Text textWish;
    public VaelButton buttonGrant;

    public void Init(ShipWish wish, Action<ShipWish> onGranted)
    {
        textWish.text = wish.text + ZTFleetSuggestFleetUpgradePanel.GainLine(wish.gain);
        buttonGrant.textTitle!.text = wish.answer;
        buttonGrant.textTips!.text = wish.price;
        OperButton.PlaceWords(buttonGrant);
        buttonGrant.AddListener(_ =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            wish.grant(() => onGranted(wish));
        });
    }
}
