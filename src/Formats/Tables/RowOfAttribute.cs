namespace Tilewind.Formats.Tables;

/// <summary>Marks texts that each name a row of another table. The content build refuses names that nothing bears.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RowOfAttribute(Type rowType) : Attribute
{
    public Type RowType { get; } = rowType;
}
