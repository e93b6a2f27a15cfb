/*
 * Defines the leaderboard names and maps them to badge types and analytics items. The names are
 * plain strings, so callers can check one with IsValid first: CategoryToNotifierType throws for an
 * unknown name, while CategoryToAnalyticsItem returns an empty text and IsOfTeams returns false.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.Leaderboards;

/// <summary>The names of the five leaderboards, which key requests, answers, stored records and last seen ranks.</summary>
public static class LeaderboardFilterTypes
{
    /// <summary>
    /// These values are also the keys of records in the local database, so a changed value no
    /// longer finds the record stored under the old one.
    /// </summary>
    public const string TeamsWorld = "TeamsWorld";
    public const string TeamsCountry = "TeamsCountry";
    public const string PlayersWorld = "PlayersWorld";
    public const string PlayersCountry = "PlayersCountry";
    public const string PlayersWeekly = "PlayersWeekly";

    /// <summary>
    /// Pads to at least two digits: 3 becomes "03", and 120 stays "120".
    /// </summary>
    private const string DigitsFormat = "D2";
    private const string WorldTop = "world_top_";
    private const string CountryTop = "country_top_";

    public static IReadOnlySet<string> ValidaTabNames { get; } =
        new HashSet<string> { TeamsWorld, TeamsCountry, PlayersWorld, PlayersCountry, PlayersWeekly };

    /// <summary>
    /// The comparison is case-sensitive, so "teamsworld" is not valid.
    /// </summary>
    public static bool IsValid([NotNullWhen(true)] string? tabName) => tabName is not null && ValidaTabNames.Contains(tabName);

    public static bool IsOfTeams(string category) => category is TeamsWorld or TeamsCountry;

    /// <exception cref="ArgumentException">The name is none of the five.</exception>
    public static LeaderboardNotifier.NotifierType CategoryToNotifierType(string category) => category switch
    {
        TeamsWorld => LeaderboardNotifier.NotifierType.TeamsWorld,
        TeamsCountry => LeaderboardNotifier.NotifierType.TeamsCountry,
        PlayersWorld => LeaderboardNotifier.NotifierType.PlayersWorld,
        PlayersCountry => LeaderboardNotifier.NotifierType.PlayersCountry,
        PlayersWeekly => LeaderboardNotifier.NotifierType.PlayersWeekly,
        _ => throw new ArgumentException($"Leaderboard category {category} doesn't exist."),
    };

    /// <summary>Returns an item such as "country_top_03", or an empty text for an unknown category.</summary>
    public static string CategoryToAnalyticsItem(string category, int position)
    {
        // The position is not checked, so -1 would give "-01". The invariant culture keeps the
        // text the same under every device language.
        string place = position.ToString(DigitsFormat, CultureInfo.InvariantCulture);
        // The weekly tournament shares the world prefix, so its items look the same as those of
        // the world leaderboards.
        return category switch
        {
            PlayersWeekly or PlayersWorld or TeamsWorld => WorldTop + place,
            PlayersCountry or TeamsCountry => CountryTop + place,
            _ => "",
        };
    }
}
