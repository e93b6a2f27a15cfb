namespace Tilewind.DevTools.Csv;

/// <summary>Text as it is. Reading drops the quotes that a spreadsheet puts around it.</summary>
public sealed class StringCSVType : CSVTypeBase
{
    public override string TypeName => "String";

    public override string Serialize(object? value) => (string?)value ?? "";

    protected override bool IsMatch(Type type) => type == typeof(string);

    protected override object Deserialize(string text, Type type) => text.Trim('"');
}
