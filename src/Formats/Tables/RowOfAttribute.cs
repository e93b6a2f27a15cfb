namespace Tilewind.Formats.Tables;

/// <summary>Marks a text field that holds the key of a row in another table. The content build refuses unknown keys.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RowOfAttribute(Type rowType) : Attribute
{
    public Type RowType { get; } = rowType;
}
