/*
 * Converts between the names and codes of countries. Both conversions look in their own dictionary
 * first, then search the platform's regions, and store whatever they return, fallbacks included,
 * so that a text is searched for only once. The keys are case-sensitive although the search is
 * not: "DE" and "de" get an entry each, with the same result.
 */
using System.Globalization;

namespace Tilewind.Core;

// Names and codes of countries, as the platform knows them.
public static partial class Util
{
    private static readonly ProcessValue<Dictionary<string, string>> s_cachedCountryNames =
        ProcessValue<Dictionary<string, string>>.MadeBy(static () => []);

    private static readonly ProcessValue<Dictionary<string, string>> s_cachedCountryCodes =
        ProcessValue<Dictionary<string, string>>.MadeBy(static () => []);

    /// <summary>
    /// Built on first read, because it creates a region for each specific culture. Neutral cultures
    /// are left out, as they name no country.
    /// </summary>
    private static readonly Lazy<RegionInfo[]> s_regions = new(static () =>
        Array.ConvertAll(CultureInfo.GetCultures(CultureTypes.SpecificCultures), static culture => new RegionInfo(culture.Name)));

    /// <summary>The English name for a code or name; a text that is neither comes back as it is.</summary>
    public static string ConvertShortCountryNameToFullName(string? country)
    {
        if (string.IsNullOrEmpty(country))
            return "";

        Dictionary<string, string> known = s_cachedCountryNames.Value;
        if (known.TryGetValue(country, out string? name))
            return name;

        return known[country] = FindRegion(country) is { EnglishName.Length: > 0 } region ? region.EnglishName : country;
    }

    /// <summary>The code in two small letters; for an unknown country the first two letters of the text.</summary>
    public static string ConvertCountryNameToCountryCode(string? country)
    {
        if (string.IsNullOrEmpty(country))
            return "";

        Dictionary<string, string> known = s_cachedCountryCodes.Value;
        if (known.TryGetValue(country, out string? code))
            return code;

        // The whole text is tried before its first word, so that a full name of several words is
        // not cut short. "Germany West" matches nothing as a whole, but "Germany" then gives "de".
        RegionInfo? region = FindRegion(country) ?? FindRegionByFirstWord(country);
        // Math.Min keeps the slice within a text of one letter. An unknown "Xanadu" ends as "xa".
        code = region?.TwoLetterISORegionName ?? country[..Math.Min(country.Length, 2)];
        return known[country] = code.ToLowerInvariant();
    }

    private static RegionInfo? FindRegionByFirstWord(string country)
    {
        string[] words = country.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A single word was already tried as the whole text, and a first word of one letter is too
        // short for a code.
        return words.Length > 1 && words[0].Length > 1 ? FindRegion(words[0]) : null;
    }

    private static RegionInfo? FindRegion(string country) => Array.Find(
        s_regions.Value,
        region => IsSame(region.ThreeLetterISORegionName, country)
            || IsSame(region.TwoLetterISORegionName, country)
            || IsSame(region.EnglishName, country));

    private static bool IsSame(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);
}
