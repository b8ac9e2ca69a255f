/// <summary>Opens the card of a part that was touched in a store or on a ship, with all that may be done with it there.</summary>
/// <param name="onChanged">The part has another level, star or lock.</param>
/// <param name="onGone">Parts have left the store: this one, or others as its price.</param>
/// <param name="isQuick">Where the player only wants room: plain parts are taken apart without a question, and locks stay as they are.</param>
public sealed class PartCardOpener(Action onChanged, Action onGone, bool isQuick = false)
{
    private readonly PartInfoOperButtonInfoResolveOld _resolveAtOnce = new(_ => Close(onGone));
    private readonly PartInfoOperButtonInfoLock _lock = new(_ => onChanged());
    private readonly PartInfoOperButtonInfoLockEntry _locks = new(_ => onChanged());
    private readonly PartInfoOperButtonInfoResolve _resolve = new(_ => Close(onGone));
    private readonly PartInfoOperButtonInfoSell _sell = new(_ => Close(onGone));
    private readonly PartInfoOperButtonInfoAffixRecast _recast = new();
    private readonly PartInfoOperButtonInfoAddShare _share = new();
    private readonly PartInfoOperButtonInfoLevel _levels = new(10, _ => onChanged()), _level = new(1, _ => onChanged());

    private readonly PartInfoOperButtonInfoStarUp _starUp = new(_ =>
    {
        onChanged();
        onGone();
    });

    /// <param name="context">Handed to the operations.</param>
    public void Show(PartCell cell, object? context = null)
    {
        if (cell.partData is not { } part)
            return;
        var (basic, more) = OperationsOf(part);
        var flag = part.isInstalled ? PartInfoShowFlag.LevelUpPrice : PartInfoShowFlag.SellPrice | PartInfoShowFlag.LevelUpPrice;
        PartInfoPopupWindow.Show(part, cell.rect!).Show(part, context, basic, more, flag);
        See(cell, part);
    }

    /// <summary>No card, only what can be done.</summary>
    public void ShowOperations(PartCell cell)
    {
        if (cell.partData is not { isValid: true } part)
            return;
        var (basic, more) = OperationsOf(part);
        var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, cell.rect!, 1.1f);
        PopupPartOperButtonListWindow.ShowWindow(point, upper).Init(part, [.. basic, .. more]);
        See(cell, part);
    }

    /// <summary>Only to look at, and to compare. Captains are shown aboard: part of what they can do is for those who command.</summary>
    public static void ShowPlain(PartCell cell)
    {
        if (cell.partData is { } part)
            PartInfoPopupWindow.Show(part, cell.rect!).Show(part, null, null,
                PartInfoShowFlag.SellPrice | (part.sub == PartSub.ModuleHero ? PartInfoShowFlag.None : PartInfoShowFlag.Alone));
    }

    private (OperButtonInfo[] basic, OperButtonInfo[] more) OperationsOf(DataPart part)
    {
        var (allowed, isHull) = (ConfigPartQuality.Get_TypeOperEnable(part.type, part.sub, part.quality), part.type == PartType.MainFrame);
        List<OperButtonInfo> basic = [], more = [];
        Add(basic, _lock, !isHull && !isQuick);
        Add(basic, isQuick && part.star == 0 && !isHull ? _resolveAtOnce : _resolve, allowed.resolve && (isHull || !part.isInstalled));
        Add(basic, _starUp, allowed.starUp);
        basic.AddRange([_levels, _level]);
        Add(more, _sell, allowed.sell && !part.isInstalled);
        Add(more, _recast, PartRecast.IsPossible(part));
        Add(more, _locks, !isHull && !isQuick);
        more.Add(_share);
        return ([.. basic], [.. more]);
    }

    private static void See(PartCell cell, DataPart part)
    {
        if (part.isNew)
            part.DTRL_UnsetUserFlag_New();
        cell.userFlagIcon.Live()?.Refresh();
    }

    private static void Close(Action then)
    {
        PopupPartOperButtonListWindow.HideWindow();
        PartInfoPopupWindow.Hide();
        then();
    }

    private static void Add(List<OperButtonInfo> to, OperButtonInfo info, bool isAllowed)
    {
        if (isAllowed)
            to.Add(info);
    }
}
