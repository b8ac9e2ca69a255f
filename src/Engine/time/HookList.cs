/// <summary>
/// Runs one frame hook over its components, grouped by class order. Hooks may add and remove
/// components during a pass: newcomers go behind the limit set at its start, and a removed one
/// leaves a hole that is skipped. Holes are closed only after a group's pass, so no index shifts
/// under the loop.
/// </summary>
internal interface IFrameHook
{
    static abstract void Run(EngineComponent component);

    /// <summary>Where the component remembers its place in the list, counted from 1; 0 = not in it.</summary>
    static abstract ref int Slot(EngineComponent component);
}

/// <summary>The components that have one frame hook, by order of their class, then by the moment they became active.</summary>
internal sealed class HookList<THook> where THook : struct, IFrameHook
{
    private readonly List<Group> _groups = [];

    /// <summary>
    /// The component must not be in the list yet: its slot remembers one place only.
    /// </summary>
    public void Add(EngineComponent component)
    {
        var order = component.componentClass.order;
        var at = 0;
        while (at < _groups.Count && _groups[at].order < order)
            at++;
        if (at == _groups.Count || _groups[at].order != order)
            _groups.Insert(at, new Group(order));
        _groups[at].Add(component);
    }

    /// <summary>
    /// Finds the group by order, so that must still be what it was at Add.
    /// </summary>
    public void Remove(EngineComponent component)
    {
        var order = component.componentClass.order;
        foreach (var group in _groups)
            if (group.order == order)
                group.Remove(component);
    }

    public void Run()
    {
        // Who joins during this pass has its first turn in the next one.
        foreach (var group in _groups)
            group.due = group.count;

        var last = int.MinValue;
        // By index, because a hook may insert a group, which would break a foreach.
        for (var i = 0; i < _groups.Count; i++)
        {
            // A new group may have moved this one up by a place.
            if (i > 0 && _groups[i].order <= last)
                continue;
            last = _groups[i].order;
            _groups[i].Run();
        }
    }

    private sealed class Group(int order)
    {
        private EngineComponent?[] _members = new EngineComponent?[16];
        private int _holes;

        public readonly int order = order;
        public int count;
        public int due;

        public void Add(EngineComponent component)
        {
            if (count == _members.Length)
                Array.Resize(ref _members, count * 2);
            _members[count++] = component;
            THook.Slot(component) = count;
        }

        public void Remove(EngineComponent component)
        {
            // By reference, so that setting it to 0 below reaches the component; a second Remove
            // then does nothing.
            ref var slot = ref THook.Slot(component);
            if (slot == 0)
                return;
            _members[slot - 1] = null;
            slot = 0;
            _holes++;
        }

        public void Run()
        {
            var i = 0;
            while (i < due)
            {
                // The try stands outside the inner loop and is entered again only after a fault,
                // going on behind the component that threw.
                try
                {
                    for (; i < due; i++)
                        if (_members[i] is { } component)
                            THook.Run(component);
                }
                catch (Exception e)
                {
                    EngineLog.Exception(e, _members[i]);
                    i++;
                }
            }

            due = 0;
            // Whole-number division: of 16 places 5 must be holes, of 3 places one is enough.
            if (_holes > count / 4)
                Close();
        }

        private void Close()
        {
            var kept = 0;
            for (var i = 0; i < count; i++)
                if (_members[i] is { } component)
                {
                    _members[kept++] = component;
                    // After the increment, so the slot counts from 1, as Remove expects.
                    THook.Slot(component) = kept;
                }

            Array.Clear(_members, kept, count - kept);
            count = kept;
            _holes = 0;
        }
    }
}
