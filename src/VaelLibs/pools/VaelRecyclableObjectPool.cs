public interface IVaelRecyclableObject_Id
{
    int GetTypeId();
}

public interface IVaelRecyclableObject_Named<T>
{
    T GetName();
}

/// <summary>Keeps used objects by a key. The subclass says how one is made, prepared for use and put to rest.</summary>
public abstract class RecyclableObjects<RO, K> : EngineComponent where RO : class where K : notnull
{
    private readonly Spares<K, RO> _recycle = new();

    protected abstract RO New(K name);
    protected abstract void Reuse(RO obj);
    protected abstract void Unuse(RO obj);

    public void Init() => _recycle.Clear();

    public virtual RO? Get(K name)
    {
        if (!_recycle.TryTake(name, out var used))
            return New(name);
        Reuse(used);
        return used;
    }

    public void Free(RO go)
    {
        if (_recycle.Add(KeyOf(go), go))
            Unuse(go);
    }

    protected abstract K KeyOf(RO obj);
}

/// <summary>Objects of one kind.</summary>
public abstract class VaelRecyclableObjectPool_MB<RO> : RecyclableObjects<RO, int> where RO : class
{
    protected abstract RO New();

    public RO Get() => Get(0)!;

    protected sealed override RO New(int name) => New();
    protected sealed override int KeyOf(RO obj) => 0;
}

/// <summary>Objects by the number of their kind, from 0 up to a count.</summary>
public abstract class VaelRecyclableObjectPool_MB_MultiId<RO> : RecyclableObjects<RO, int> where RO : class, IVaelRecyclableObject_Id
{
    private int _typeCount;

    public virtual void Init(int typeCount)
    {
        Init();
        _typeCount = typeCount;
    }

    public sealed override RO? Get(int typeId) => typeId >= 0 && typeId < _typeCount ? base.Get(typeId) : default;

    /// <param name="name">The pool's own. Where kinds are made differently, the other one is told which is wanted.</param>
    protected abstract RO New(string name);

    protected override RO New(int typeId) => New(name);
    protected sealed override int KeyOf(RO obj) => obj.GetTypeId();
}

/// <summary>Objects by name.</summary>
public abstract class VaelRecyclableObjectPool_MultiName<RO, T> : RecyclableObjects<RO, T> where RO : class, IVaelRecyclableObject_Named<T> where T : notnull
{
    protected sealed override T KeyOf(RO obj) => obj.GetName();
}

public abstract class VaelRecyclableObjectPool_MB_MultiName<RO, T> : VaelRecyclableObjectPool_MultiName<RO, T>
    where RO : class, IVaelRecyclableObject_Named<T> where T : notnull;
