/// <summary>A value that remembers how it was last saved.</summary>
public class VaelDataValue<T>
{
    public VaelDataValue() { }
    public VaelDataValue(T value) => init = value;

    public T? value { get; set; }
    public T? old { get; private set; }
    public T? init { set => (this.value, old) = (value, value); }
    public bool isChange => !EqualityComparer<T?>.Default.Equals(value, old);

    public static implicit operator T?(VaelDataValue<T> data) => data.value;

    public void Save() => old = value;

    public override string ToString() => value?.ToString() ?? "";
    public override int GetHashCode() => value?.GetHashCode() ?? 0;
    public override bool Equals(object? obj) => obj is VaelDataValue<T> other ? Equals(value, other.value) : Equals(value, obj);
}
