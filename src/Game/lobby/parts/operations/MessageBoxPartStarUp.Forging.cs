// The star is there from the beginning, and seen when the work is done.
public partial class MessageBoxPartStarUp
{
    private void StarUp()
    {
        var request = record.DTRL_StarUp(_costs);
        if (request is null or { isError: true })
        {
            ShowNext();
            return;
        }

        SetForging(true);
        part.SetStar(record.star);
        if (part.unit != null)
            part.unit.Recalc();
        else
            part.RecalcSinglePartForShow();
        PartForging.Play(this, imageCreateProgess, imageCreateIcon, particleGather, particleGold, () =>
        {
            SetForging(false);
            _onStarUp?.Invoke();
            if (PartInfoOperButtonInfoStarUp.IsAtMaxStar(record))
                HideWindow();
            else
                ShowNext();
        });
    }

    private void SetForging(bool isForging) => buttonCancel.isActive = buttonStarUp.sceneObject.isActive = !isForging;
}
