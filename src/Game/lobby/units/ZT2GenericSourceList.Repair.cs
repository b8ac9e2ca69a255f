// A part can sit in one place only. Where it is stored in two, the earlier ship keeps it.
public partial class ZT2GenericSourceList
{
    /// <summary>True when something was taken out.</summary>
    public virtual bool CheckSlotSamePart()
    {
        var (keepers, isChanged) = (new Dictionary<int, int>(), false);
        for (var i = 0; i < customUnits.Count; i++)
        {
            var source = customUnits[i];
            if (_player!.customUnits!.Get(source.id) is not { } ship || ship.slots.RemoveAll(slot => IsTwice(slot, source.id, keepers)) == 0)
                continue;
            isChanged = true;
            ship.DP_DirtySlot();

            // A ship that is built has the part too many.
            if (source.isUnitCreated)
            {
                source.Clear();
                customUnits[i] = new ZT2GenericSource(_player, source.id);
            }
        }

        if (isChanged)
            WorldData.customUnits.LazyPush();
        return isChanged;
    }

    private bool IsTwice(DataAssembleUnit.SSlot slot, int ship, Dictionary<int, int> keepers)
    {
        if (slot.id <= 0 || keepers.TryAdd(slot.id, ship))
            return false;
        VaelLog.Error($"ZT2GenericSourceList same part in slot found(data),partId={slot.id},slot={slot.name},unit={ship}");
        _player!.parts.Get(slot.id)?.installOn = keepers[slot.id];
        return true;
    }
}
