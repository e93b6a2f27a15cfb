using System.Globalization;
using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.Core;

/// <summary>Small helpers that many features call.</summary>
public static class Util
{
    private const int TicketsPerUnitOfWeight = 100;

    public const int SECONDS_IN_AN_HOUR = 3600;
    public const int SECONDS_IN_A_DAY = 86400;

    private static readonly ProcessValue<Dictionary<string, string>> s_cachedCountryNames =
        ProcessValue<Dictionary<string, string>>.MadeBy(static () => []);

    private static readonly ProcessValue<Dictionary<string, string>> s_cachedCountryCodes =
        ProcessValue<Dictionary<string, string>>.MadeBy(static () => []);

    private static readonly Lazy<RegionInfo[]> s_regions = new(static () =>
        [.. CultureInfo.GetCultures(CultureTypes.SpecificCultures).Select(CultureExtensions.FindRegion).OfType<RegionInfo>()]);

    private static DateTimeOffset LocalNow => GameLoop.Current.Clock.GetLocalNow();

    private static TimeZoneInfo Zone => GameLoop.Current.Clock.LocalTimeZone;

    /// <summary>Whether anything is given at all.</summary>
    public static bool IsValidReward(IDictionary<string, long>? reward) =>
        reward?.Values.Any(static amount => amount >= 1) ?? false;

    /// <summary>
    /// Returns a weighted random number from min to max inclusive. Weights have a resolution of 0.01. If there are none, it calls
    /// the error callback and returns a number below max.
    /// </summary>
    public static int GetRandomWeightedNumber(int min, int max, IReadOnlyDictionary<int, float> weights, Action<string>? onError)
    {
        List<int> tickets = [];
        foreach ((int number, float weight) in weights)
        {
            float share = weight * TicketsPerUnitOfWeight;
            if (number >= min && number <= max && share >= 1 && float.IsFinite(share))
                tickets.AddRange(Enumerable.Repeat(number, (int)share));
        }

        if (tickets.Count > 0)
            return tickets[ShowRandom.Between(0, tickets.Count)];

        onError.SafeInvoke($"Weights numbers are out of range [{min}, {max}]");
        return ShowRandom.Between(min, max);
    }

    /// <summary>Adds copies of the template at the end of the list, or destroys items there, until it has that many.</summary>
    public static void SetListItemInstancesExactCount<T>(List<T>? list, int count, T template, Transform parent)
        where T : Component
    {
        if (list is null)
            return;

        while (list.Count > Math.Max(count, 0))
        {
            T last = list[^1];
            list.RemoveAt(list.Count - 1);
            last.OrNull()?.SceneObject.Destroy();
        }

        while (list.Count < count)
        {
            T item = Templates.Copy(template, parent);
            list.Add(item);
            item.SceneObject.SetActive(true);
        }
    }

    /// <summary>Destroys all children at the end of the frame.</summary>
    public static void ClearTransform(Transform parent) => parent.DestroyChildren();

    /// <summary>Converts a field name such as "_someName" to "SomeName".</summary>
    public static string ConvertToSceneObjectName(string fieldName) => char.ToUpperInvariant(fieldName[1]) + fieldName[2..];

    /// <summary>Turns every written \n into a line break.</summary>
    public static string BreakLines(string text) => text.Replace("\\n", "\n", StringComparison.Ordinal);

    /// <summary>The factor may leave the range from 0 to 1.</summary>
    public static Vector3 Lerp(Vector3 a, Vector3 b, float factor) => a + ((b - a) * factor);

    /// <summary>Returns the English name for a country code or name. Any other text is returned unchanged.</summary>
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

        RegionInfo? region = FindRegion(country) ?? FindRegionByFirstWord(country);
        code = region?.TwoLetterISORegionName ?? country[..Math.Min(country.Length, 2)];
        return known[country] = code.ToLowerInvariant();
    }

    private static RegionInfo? FindRegionByFirstWord(string country)
    {
        string[] words = country.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return words.Length > 1 && words[0].Length > 1 ? FindRegion(words[0]) : null;
    }

    private static RegionInfo? FindRegion(string country) => Array.Find(
        s_regions.Value,
        region => IsSame(region.ThreeLetterISORegionName, country)
            || IsSame(region.TwoLetterISORegionName, country)
            || IsSame(region.EnglishName, country));

    private static bool IsSame(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);

    public static double UnixUtcTimestampWithMillis() => SecondsSinceEpoch(LocalNow.UtcDateTime);

    /// <summary>Whole seconds.</summary>
    public static long UnixUtcTimestamp() => (long)UnixUtcTimestampWithMillis();

    /// <summary>Returns the device's local time as Unix seconds, as if it were UTC.</summary>
    public static double UnixLocalTimestamp() => SecondsSinceEpoch(LocalNow.DateTime);

    public static DateTime UnixTimeStampToDateTime(double seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static DateTime UnixTimeStampInMsecsToDateTime(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>Converts Unix seconds to the device's wall clock at that time.</summary>
    public static DateTime UtcTimeStampToLocalDateTime(double utcSeconds)
    {
        DateTime utc = UnixTimeStampToDateTime(utcSeconds);
        return DateTime.SpecifyKind(utc + Zone.GetUtcOffset(utc), DateTimeKind.Local);
    }

    /// <summary>Converts a time on the device's wall clock to Unix seconds.</summary>
    /// <remarks>A time that the clocks skip counts from the moment at which they are put forward.</remarks>
    public static double LocalDateTimeToUtcTimeStamp(DateTime localTime)
    {
        DateTime time = DateTime.SpecifyKind(localTime, DateTimeKind.Unspecified);
        return SecondsSinceEpoch(time - Zone.GetUtcOffset(time));
    }

    /// <summary>2024-05-01T12:30:00Z</summary>
    public static string ToUniversalIso8601(DateTime dateTime) =>
        dateTime.ToUniversalTime().ToString("u", CultureInfo.InvariantCulture).Replace(' ', 'T');

    public static string GetTimeZone() => GameLoop.Current.Clock.LocalTimeZone.StandardName;

    /// <summary>Seconds between UTC and the device's wall clock.</summary>
    public static int GetTimeZoneOffset() => (int)Math.Round(LocalNow.Offset.TotalSeconds);

    private static double SecondsSinceEpoch(DateTime time) => (time - DateTime.UnixEpoch).TotalSeconds;
}
