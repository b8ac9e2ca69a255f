/// <summary>Raises a hull and all parts on its ship as far as the money goes, after one question.</summary>
public class PartInfoOperButtonInfoUpgradeAll : PartOperation
{
    public PartInfoOperButtonInfoUpgradeAll(Action<VaelButton>? onClickPost) : base("CustomUnitAllLevelUp", ZTAudio.None)
    {
        onCheck = button =>
        {
            var ship = Ship(button);
            if (ship == null)
                return false;
            var can = new CoreFleetSuggestUpgradeCustomUnit(ship).CanUpgrade(out var problem, out _);
            button.errorMsg = problem;
            return can;
        };
        onClick = button =>
        {
            var plan = new CoreFleetSuggestUpgradeCustomUnit(Ship(button)!);
            if (!plan.Do(out _, out var problem, out var question))
            {
                Refuse(button, problem);
                return;
            }

            Ask(question, "UpgradeAllConfirm").SetExitAudio(ModalDialogExitCode.Yes, $"{ZTAudio.LevelUp}").SetExitCallback(ModalDialogExitCode.Yes, _ =>
            {
                var request = plan.Commit();
                if (IsRefused(request))
                    return;
                FullScreenBlockController.ShowInputBlockRspWaitingScreen(request!);
                onClickPost?.Invoke(button);
                (button as OperButton).Live()?.RefreshWindowAndSource();
            });
        };
    }

    /// <summary>On the card of a hull, or on that of the ship. None when the ship has left and the card is still to close.</summary>
    private static CustomUnit? Ship(VaelButton button)
    {
        var unit = button is ZT2GenericOperButton onShip
            ? onShip.panelInfo.source.unit
            : ((PartInfoOperButton)button).panelPartInfo.part.Live()?.unit;
        return (CustomUnit?)unit.Live();
    }
}
