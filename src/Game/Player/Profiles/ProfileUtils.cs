using System.Globalization;

namespace Tilewind.Player.Profiles;

/// <summary>Reads typed values out of profile dictionaries. A missing key and a null value give the type's empty value.</summary>
public static class ProfileUtils
{
    public const string DefaultLocation = LocationConstants.DefaultLocation;
    public const string DefaultLevel = "level1";
    public const string DefaultCountry = "";

    public static string GetConvertToString(IReadOnlyDictionary<string, object?> profile, string key) =>
        Convert.ToString(profile.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    /// <summary>Rounds to the nearest integer, halves to even.</summary>
    /// <exception cref="FormatException">The value is a text that is no number.</exception>
    /// <exception cref="OverflowException">The value is out of range.</exception>
    public static int GetConvertToInt(IReadOnlyDictionary<string, object?> profile, string key) =>
        profile.GetValueOrDefault(key) switch
        {
            string text => Convert.ToInt32(float.Parse(text, CultureInfo.InvariantCulture)),
            var value => Convert.ToInt32(value, CultureInfo.InvariantCulture),
        };

    /// <summary>A text that names no flag is logged and reads as false.</summary>
    public static bool GetConvertToBool(IReadOnlyDictionary<string, object?> profile, string key)
    {
        object? value = profile.GetValueOrDefault(key);
        if (value is not string text)
            return Convert.ToBoolean(value, CultureInfo.InvariantCulture);

        if (text is "1" or "True" or "true")
            return true;

        if (text is not ("0" or "False" or "false"))
            EngineLog.Error($"Invalid string value {text} of key {key}");

        return false;
    }

    /// <exception cref="FormatException">The value is a text that is no number.</exception>
    public static double GetConvertToDouble(IReadOnlyDictionary<string, object?> profile, string key) =>
        Convert.ToDouble(profile.GetValueOrDefault(key), CultureInfo.InvariantCulture);

    /// <summary>True also for the words that servers write for a missing text.</summary>
    public static bool IsStringValueNull(IReadOnlyDictionary<string, object?> profile, string key) =>
        GetConvertToString(profile, key) is "" or "null" or "Null" or "None";
}
