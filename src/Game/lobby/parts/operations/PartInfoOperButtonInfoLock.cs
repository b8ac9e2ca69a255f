/// <summary>Protects a part from being sold or taken apart.</summary>
public class PartInfoOperButtonInfoLock : PartOperation
{
    private readonly Action<VaelButton>? _onClickPost;

    public int group = 1;

    public PartInfoOperButtonInfoLock(Action<VaelButton>? onClickPost = null) : this("Lock", 1, onClickPost)
    {
    }

    protected PartInfoOperButtonInfoLock(string name, int group, Action<VaelButton>? onClickPost) : base(name, ZTAudio.None)
    {
        this.group = group;
        _onClickPost = onClickPost;
        onClick = button => Toggle((PartInfoOperButton)button);
        onCheck = OnCheck;
    }

    public virtual bool OnCheck(VaelButton button)
    {
        var shown = (PartInfoOperButton)button;
        var key = shown.panelPartInfo.partData!.isLock ? "Unlock" : "Lock";
        shown.textTitle.Live()?.text = VaelLocalization.GetUI("PartOperButton", key);
        shown.ShowIcon(key);
        return true;
    }

    /// <summary>Whether another press takes the lock away. Otherwise it sets this one, also in place of another.</summary>
    protected virtual bool Opens(DataPart part) => part.isLock;

    private void Toggle(PartInfoOperButton button)
    {
        if (IsHeldBack(button, "Lock"))
            return;
        var part = button.panelPartInfo.partData!;
        if (Opens(part))
        {
            part.DTRL_UnsetUserFlag_Lock();
        }
        else
        {
            part.DTRL_SetUserFlag_Lock(group);
            Tell(button, "PartOperLock");
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UISucc);
        _onClickPost?.Invoke(button);
    }
}

/// <summary>One of several kinds of locks, to keep parts apart.</summary>
public class PartInfoOperButtonInfoLockEx(int group, Action<VaelButton>? onClickPost = null) : PartInfoOperButtonInfoLock($"Lock{group}", group, onClickPost)
{
    public override bool OnCheck(VaelButton button)
    {
        var part = ((PartInfoOperButton)button).panelPartInfo.partData!;
        button.textTitle.Live()?.text = VaelLocalization.GetUI("PartOperButton", (Opens(part) ? "Unlock" : "Lock") + group);
        return true;
    }

    protected override bool Opens(DataPart part) => part.lockGroup == group;
}

/// <summary>Offers all kinds of locks.</summary>
public class PartInfoOperButtonInfoLockEntry : PartOperation
{
    private VaelPopupMenu? _menu;

    public PartInfoOperButtonInfoLockEntry(Action<VaelButton>? onClickPost = null) : base("LockEntry", ZTAudio.UIButtonClick)
    {
        OperButtonInfo[] locks = [.. Enumerable.Range(1, 3).Select(group => new PartInfoOperButtonInfoLockEx(group, onClickPost))];
        onClick = button =>
        {
            if (!IsHeldBack((PartInfoOperButton)button))
                _menu = PartOperationMenu.Show((PartInfoOperButton)button, locks);
        };
    }

    /// <summary>The part may have another lock now: the entries of the open menu say so.</summary>
    public void UpdateState()
    {
        foreach (var entry in _menu.Live()?.GetAllBelow<PartInfoOperButton>() ?? [])
            entry.UpdateState();
    }
}
