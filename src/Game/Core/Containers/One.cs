namespace Tilewind.Core.Containers;

/// <summary>A holder for one value, so that a value type can be passed where an object is wanted.</summary>
public sealed class One<TValue>(TValue value)
{
    public TValue Value = value;

    public static implicit operator One<TValue>(TValue value) => new(value);

    public static implicit operator TValue(One<TValue> holder) => holder.Value;
}
