/*
 * Turns version texts into comparable values and sorts the configuration rows for this platform by
 * them. GetAppVersionsArray calls ParseVersion twice per row, and Evaluate takes the last row as
 * the newest.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Platform;

namespace Tilewind.App.Updates;

public sealed partial class GameUpdateEvaluator
{
    /// <summary>
    /// Keyed by the whole source text, not by the version found in it.
    /// </summary>
    private static readonly ProcessValue<Dictionary<string, Version>> s_parsedVersionCache =
        ProcessValue<Dictionary<string, Version>>.MadeBy(static () => []);

    /// <summary>
    /// Takes two to four numbers, so "v1.4.2-beta" gives 1.4.2, while "7" gives no match.
    /// </summary>
    [GeneratedRegex(@"[0-9]+\.[0-9]+(\.[0-9]+)?(\.[0-9]+)?", RegexOptions.CultureInvariant)]
    private static partial Regex VersionPattern { get; }

    /// <summary>The first version in a text. A part that it lacks counts as lower than 0.</summary>
    [return: NotNullIfNotNull(nameof(@default))]
    public static Version? ParseVersion(string? source, Version? @default)
    {
        if (string.IsNullOrEmpty(source))
        {
            QzvDebug.LogError(LogCat.General, "can't parse empty app version string");
            return @default;
        }

        if (s_parsedVersionCache.Value.TryGetValue(source, out Version? known))
            return known;

        // Without a match Value is empty and TryParse fails; a number too large for an int fails
        // as well. Both cases return the default.
        if (!Version.TryParse(VersionPattern.Match(source).Value, out Version? parsed))
        {
            QzvDebug.LogError(LogCat.General, "can't find app version, using default");
            return @default;
        }

        // Only successes are stored, so a text that can't be parsed is tried and logged again on
        // each call.
        return s_parsedVersionCache.Value[source] = parsed;
    }

    /// <summary>The rows for this kind of device, the latest version last; rows without one come first.</summary>
    public static List<AppVersion>? GetAppVersionsArray(IDictionary<string, GameUpdateConfig>? configContainer) =>
        configContainer?
            .Where(static row => row.Key.Contains(PlatformUtil.GetPlatform(), StringComparison.OrdinalIgnoreCase))
            .Select(static row => new AppVersion(
                ParseVersion(row.Value.LastVersion, null),
                ParseVersion(row.Value.MinRequiredVersion, null),
                row.Value))
            .OrderBy(static version => version.Current)
            .ToList();
}
