/*
 * Writes values with JsonSerializer and parses them back into the member's declared type. Text
 * that isn't valid JSON for that type raises CSVParseException.
 */
using System.Text.Json;

namespace Tilewind.DevTools.Csv;

/// <summary>Any reference type, strings too, as JSON. Null is an empty cell.</summary>
public sealed class ObjectCSVType : CSVTypeBase
{
    public override string TypeName => "Object";

    public override string Serialize(object? value) => value is null ? "" : JsonSerializer.Serialize(value);

    protected override bool IsMatch(Type type) => !type.IsValueType;

    protected override object? Deserialize(string text, Type type)
    {
        try
        {
            // An empty cell isn't valid JSON, so it is caught first and gives back the null that
            // Serialize wrote.
            return text.Length == 0 ? null : JsonSerializer.Deserialize(text, type);
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException)
        {
            throw new CSVParseException(text, type);
        }
    }
}
