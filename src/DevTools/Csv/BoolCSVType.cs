/*
 * Writes true as 1 and anything else, null too, as 0. Reading takes only these two texts; an empty
 * cell raises CSVParseException.
 */
namespace Tilewind.DevTools.Csv;

public sealed class BoolCSVType : CSVTypeBase
{
    public override string TypeName => "Bool";

    public override string Serialize(object? value) => value is true ? "1" : "0";

    protected override bool IsMatch(Type type) => type == typeof(bool);

    protected override object Deserialize(string text, Type type) => text switch
    {
        "1" => true,
        "0" => false,
        _ => throw new CSVParseException(text, type),
    };
}
