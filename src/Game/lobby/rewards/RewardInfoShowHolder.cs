/// <summary>Says what lies in the cell beside it, where a touch on the cell itself does something else.</summary>
public class RewardInfoShowHolder : EngineComponent, IPointerClick
{
    private const float TipTime = 15, TipHeight = 1.1f;

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        var cell = Get<RewardGridPanel>()!;
        if (cell is RewardGridClaimButton { answersTouch: true })
            return;
        switch (cell.reward)
        {
            // Only chance knows which part it will be.
            case null or RewardPart { dataPart: null }:
                break;
            case RewardPart { dataPart: { } part }:
                PartInfoOperButtonInfoBookMaxPreview.ShowCard(part, rect!);
                break;
            case { } reward:
                ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
                VaelPopupTextWindow.ShowMsg(reward.nameWithAmount, VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, TipHeight)), TipTime);
                break;
        }
    }
}
