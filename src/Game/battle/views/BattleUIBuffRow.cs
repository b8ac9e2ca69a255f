/// <summary>What works on a ship for a while, in a row over its bow: the newest, as many as there are places.</summary>
public class BattleUIBuffRow : EngineComponent
{
    public List<BattleUIBuffIcon> icons;

    private int _seen = -1;

    /// <summary>Signs that are shown.</summary>
    internal int count { get; private set; }

    public void Show(Unit unit)
    {
        var all = unit.GetBuffList();
        var uses = all.Count;
        foreach (var buff in all)
            uses = uses * 31 + buff.use;
        if (uses != _seen)
        {
            _seen = uses;
            Fill(all);
        }

        foreach (var icon in icons)
            icon.ShowTime();
    }

    private void Fill(List<Buff> all)
    {
        var used = 0;
        for (var i = all.Count - 1; i >= 0; i--)
            if (IsWorthASign(all[i]) && !AddTo(all[i], used) && used < icons.Count)
                icons[used++].Show(all[i]);
        for (var i = used; i < icons.Count; i++)
            icons[i].Hide();
        count = used;
    }

    /// <summary>What lasts all battle, and what friends radiate all the time, would stand there from the first second on.</summary>
    private static bool IsWorthASign(Buff buff) => buff.duration > 0 && buff.buffGetMode != BuffGetMode.Aura && buff.IsShowBattleIcon();

    /// <summary>Counts it on the sign of its kind, if there is one.</summary>
    private bool AddTo(Buff buff, int used)
    {
        for (var i = 0; i < used; i++)
            if (icons[i].buff!.buffName == buff.buffName)
            {
                icons[i].AddCount(1);
                return true;
            }

        return false;
    }
}
