using System.Text;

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
            if (_player!.customUnits!.Get(source.id) is not { } ship)
                continue;

            // The log tells of all places, so none goes before the last is seen.
            var kept = ship.slots.FindAll(slot => !IsTwice(slot, source.id, keepers));
            if (kept.Count == ship.slots.Count)
                continue;
            ship.slots = kept;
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

    /// <summary>What is stored on each ship, and what is built there: for the log.</summary>
    public virtual string DebugCustomUnitParts()
    {
        var text = new StringBuilder();
        foreach (var source in customUnits)
            try
            {
                var ship = _player!.customUnits!.Get(source.id)!;
                text.Append($"unitData.{source.id}(root={ship.rootId}):\n");
                foreach (var slot in Enumerable.Reverse(ship.slots))
                    text.Append($"{slot.name}={slot.id}\n");
                if (!source.isUnitCreated)
                    continue;
                var built = (CustomUnit)source.unit!;
                text.Append($"unitSource.{source.id}(root={built.rootPart!.id}.{built.rootPart.name}):\n");
                foreach (var part in built.allParts)
                    text.Append($"{part.transform.parent?.name ?? "NULL"}={part.id}.{part.name}\n");
            }
            catch (Exception e)
            {
                text.Append($"Exception : {e}\n");
            }

        return text.ToString();
    }

    private bool IsTwice(DataAssembleUnit.SSlot slot, int ship, Dictionary<int, int> keepers)
    {
        if (slot.id <= 0 || keepers.TryAdd(slot.id, ship))
            return false;
        VaelLog.Error($"ZT2GenericSourceList same part in slot found(data),partId={slot.id},slot={slot.name},unit={ship}\n{DebugCustomUnitParts()}");
        _player!.parts.Get(slot.id)?.installOn = keepers[slot.id];
        return true;
    }
}
