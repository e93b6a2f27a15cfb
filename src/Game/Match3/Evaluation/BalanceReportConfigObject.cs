/*
 * Holds the settings of a difficulty report and turns its text of levels into level names. The
 * text is split at commas; each element becomes a range when it has one dash, a single level when
 * it has a digit, and otherwise all levels of a location. A malformed element is logged and yields
 * nothing, while the others still count.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Evaluation;

/// <summary>Configures which levels a difficulty report covers and how it plays them.</summary>
public sealed class BalanceReportConfigObject
{
    public int Runs { get; set; } = 200;

    public int Limit { get; set; } = 2;

    public int Stage { get; set; }

    public PickLogic PickLogic { get; set; } = PickLogic.Heuristic;

    /// <summary>
    /// Levels, ranges of levels and whole locations, with commas between them: "paris12,london1-london20,rome".
    /// </summary>
    public string? LevelsToUse { get; set; }

    public float EasyThreshold { get; set; } = 0.25f;

    public float MediumThreshold { get; set; } = 0.5f;

    public float HardThreshold { get; set; } = 0.75f;

    public static bool CheckIfCommaSplitElementContainsNumber(string text) => text.Any(char.IsAsciiDigit);

    /// <summary>
    /// Evaluated lazily: format errors are logged while the result is enumerated, and again on each
    /// new enumeration. Elements are not trimmed, so a space after a comma becomes part of the
    /// name.
    /// </summary>
    public IEnumerable<string> GetLevelsToUse(IDictionary<string, ProgressionLevelConfig> levels) =>
        LevelsToUse?.Split(',').SelectMany(element => GetLevels(element, levels)) ?? [];

    private static IEnumerable<string> GetLevels(string element, IDictionary<string, ProgressionLevelConfig> levels)
    {
        string[] parts = element.Split('-');
        if (parts.Length == 2)
            return GetRange(parts[0], parts[1]);

        if (parts.Length > 2)
            return Refuse("Format error: more then one dash in a row");

        // A single level is passed on as written, without a lookup in the levels; only location
        // names are looked up.
        return CheckIfCommaSplitElementContainsNumber(element)
            ? [element]
            : LevelConfigExtension.GetLocationLevels(levels, element).Select(static level => level.Uid);
    }

    private static IEnumerable<string> GetRange(string first, string last)
    {
        (string location, string firstNumber) = SplitOffNumber(first);
        (string lastLocation, string lastNumber) = SplitOffNumber(last);

        if (location != lastLocation)
            return Refuse($"Format error: dash split locations {lastLocation} are not the same");

        if (!TryParse(firstNumber, out int from) || !TryParse(lastNumber, out int to))
            return Refuse($"Format error: one of dash split locations {lastLocation} does not have numbers specified");

        // Both ends are included: "london18-london20" gives 20 - 18 + 1 = 3 names, london18 to
        // london20. A range that runs backwards gives none, and leading zeros are lost because the
        // names are rebuilt from numbers.
        return Enumerable.Range(from, Math.Max(to - from + 1, 0)).Select(number => $"{location}{number}");
    }

    /// <summary>
    /// Digits are gathered from anywhere in the text, not just from its end, so "a1b2" becomes "ab"
    /// and "12".
    /// </summary>
    private static (string Location, string Number) SplitOffNumber(string text) => (
        string.Concat(text.Where(static letter => !char.IsAsciiDigit(letter))),
        string.Concat(text.Where(char.IsAsciiDigit)));

    /// <summary>
    /// Fails on an empty text, which is what a name without digits leaves, and on a number too
    /// large for an int.
    /// </summary>
    private static bool TryParse(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    private static string[] Refuse(string reason)
    {
        QzvDebug.LogError(LogCat.Match3, reason);
        return [];
    }
}
