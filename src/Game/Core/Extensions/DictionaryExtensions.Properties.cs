/*
 * Reads typed values out of loosely typed property dictionaries. The typed getters share
 * ReadProperty, which turns the stored object into culture-independent text and parses that,
 * falling back to a neutral value.
 */
using System.Globalization;

namespace Tilewind.Core.Extensions;

public static partial class DictionaryExtensions
{
    /// <summary>Puts an empty text in place of every null, also in dictionaries inside; lists are left alone.</summary>
    public static void ConvertNullsToEmptyStrings(this IDictionary<string, object?> dictionary)
    {
        // The keys are copied first, since a dictionary may refuse to continue an enumeration
        // after a write.
        foreach (string key in dictionary.Keys.ToArray())
        {
            switch (dictionary[key])
            {
                case null:
                    dictionary[key] = string.Empty;
                    break;
                case IDictionary<string, object?> inner:
                    inner.ConvertNullsToEmptyStrings();
                    break;
            }
        }
    }

    /// <summary>
    /// An empty text counts as present, so a null entry starts to count once
    /// ConvertNullsToEmptyStrings has run.
    /// </summary>
    public static bool HasStringProperty(this IDictionary<string, object?> properties, string property) =>
        properties.GetSafe(property) is not null;

    public static string GetStringProperty(this IDictionary<string, object?> properties, string property) =>
        ReadProperty(properties, property, string.Empty, "string", static text => text);

    /// <summary>
    /// A stored true becomes "True" and parses; "1" does not, so it is logged and gives false.
    /// </summary>
    public static bool GetBoolProperty(this IDictionary<string, object?> properties, string property) =>
        ReadProperty(properties, property, false, "bool", bool.Parse);

    /// <summary>
    /// The text must be a whole number: a stored double 3.0 becomes "3" and gives 3, but 12.5 is
    /// logged and gives 0.
    /// </summary>
    public static int GetIntProperty(this IDictionary<string, object?> properties, string property) =>
        ReadProperty(properties, property, 0, "int", static text => int.Parse(text, CultureInfo.InvariantCulture));

    private static T ReadProperty<T>(
        IDictionary<string, object?> properties,
        string property,
        T neutral,
        string typeName,
        Func<string, T> parse)
    {
        // A missing key and a stored null both end here, without a log entry.
        if (properties.GetSafe(property) is not { } value)
            return neutral;

        try
        {
            return parse(Convert.ToString(value, CultureInfo.InvariantCulture) ?? string.Empty);
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Couldn't cast property: {property} to {typeName} because of {failure.Message}");
            return neutral;
        }
    }
}
