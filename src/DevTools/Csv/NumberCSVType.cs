/*
 * Converts numbers in the invariant culture, so the decimal point doesn't depend on the machine.
 * An empty cell reads as zero, and 300 for a byte raises CSVParseException.
 */
using System.Globalization;

namespace Tilewind.DevTools.Csv;

/// <summary>Numbers and enumerations. An enumeration is written by name and cannot be read back.</summary>
public sealed class NumberCSVType : CSVTypeBase
{
    public override string TypeName => "Number";

    public override string Serialize(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// An enumeration has the type code of its underlying number, so it matches. Bool, char and
    /// nullable numbers lie outside the range.
    /// </summary>
    protected override bool IsMatch(Type type) => Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;

    protected override object? Deserialize(string text, Type type)
    {
        try
        {
            return text.Length == 0
                ? Activator.CreateInstance(type)
                : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or InvalidCastException)
        {
            throw new CSVParseException(text, type);
        }
    }
}
