/// <summary>Calls that come later, once or again and again. A timer's id is its place in the list, which the next one takes over.</summary>
public class VaelTimer
{
    public readonly List<Timer> timers = [];

    /// <summary>One place in the list.</summary>
    public class Timer
    {
        public int id = -1;
        public object? objId;
        public bool isFree = true;

        /// <summary>Seconds between two calls; 0 for every frame.</summary>
        public float rate;

        /// <summary>How often it calls; 0 for ever.</summary>
        public int ticks;

        public int ticksElapsed;
        public float last;
        public Action? callBack;
        public string debugName = "";

        /// <summary>In place of <see cref="callBack"/>: a call that gets the owner.</summary>
        internal Delegate? ownerCall;

        internal Action<Delegate, object>? callOwner;

        internal void Free()
        {
            id = -1;
            objId = null;
            isFree = true;
            callBack = null;
            ownerCall = null;
            callOwner = null;
            rate = 0;
            ticks = 0;
            ticksElapsed = 0;
            last = 0;
        }

        internal void Update(float deltaTime)
        {
            last += deltaTime;
            if (last < rate)
                return;

            ticksElapsed++;
            last = 0;
            try
            {
                if (callOwner is null)
                    callBack!();
                else
                    callOwner(ownerCall!, objId!);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e);
            }

            // The call may have given this place to a new timer, which has not called yet.
            if (ticks > 0 && ticks == ticksElapsed)
                Free();
        }

        internal bool BelongsTo(object owner) => !isFree && Caller.IsSame(owner, objId);

        public override string ToString() => $"debugName={debugName}isFree ={isFree},id ={id},rate={rate},ticksElapsed={ticksElapsed},last={last}";
    }

    public int Add(float rate, Action callBack, string debugName = "") => Add(null, rate, 0, callBack, debugName);
    public int Add(float rate, int ticks, Action callBack, string debugName = "") => Add(null, rate, ticks, callBack, debugName);
    public int Add(object? objId, float rate, Action callBack, string debugName = "") => Add(objId, rate, 0, callBack, debugName);

    /// <summary>The id, or -1 for a timer without rate and end: it calls at once and is done.</summary>
    /// <param name="objId">The owner, by whom timers can be removed.</param>
    public int Add(object? objId, float rate, int ticks, Action callBack, string debugName = "")
    {
        if (rate == 0 && ticks == 0)
        {
            callBack();
            return -1;
        }

        var timer = Take(objId, rate, ticks, debugName);
        timer.callBack = callBack;
        return timer.id;
    }

    /// <summary>
    /// Hands the owner to the call, so that a static lambda will do and nothing is allocated:
    /// <c>Add(ship, 0.5f, 1, static s => s.Fire())</c>.
    /// </summary>
    public int Add<T>(T owner, float rate, int ticks, Action<T> callBack, string debugName = "") where T : class
    {
        if (rate == 0 && ticks == 0)
        {
            callBack(owner);
            return -1;
        }

        var timer = Take(owner, rate, ticks, debugName);
        timer.ownerCall = callBack;
        timer.callOwner = OwnerCall<T>.run;
        return timer.id;
    }

    public void Remove(int timerId)
    {
        if (timerId >= 0 && timerId < timers.Count)
            timers[timerId].Free();
    }

    /// <summary>Removes all timers of an owner. Numbers, texts and the tables of scripts are the same when they are equal.</summary>
    public void Remove(object? objId)
    {
        if (objId is null)
            return;
        foreach (var timer in timers)
            if (timer.BelongsTo(objId))
                timer.Free();
    }

    public string Debug(object? objId) =>
        objId is null ? "null-objectId" : string.Concat(timers.Where(t => t.BelongsTo(objId))).Trim();

    public void Clear() => timers.Clear();

    public void Update(float deltaTime)
    {
        // Calls add timers, and may clear them all.
        for (var i = 0; i < timers.Count; i++)
            if (!timers[i].isFree)
                timers[i].Update(deltaTime);
    }

    private Timer Take(object? owner, float rate, int ticks, string debugName)
    {
        var id = timers.FindIndex(static t => t.isFree);
        if (id < 0)
        {
            id = timers.Count;
            timers.Add(new Timer());
        }

        var timer = timers[id];
        timer.id = id;
        timer.objId = owner;
        timer.isFree = false;
        timer.rate = Math.Max(0, rate);
        timer.ticks = Math.Max(0, ticks);
        timer.debugName = debugName == "" ? "No" : debugName;
        return timer;
    }

    private static class OwnerCall<T> where T : class
    {
        public static readonly Action<Delegate, object> run = static (call, owner) => ((Action<T>)call)((T)owner);
    }
}
