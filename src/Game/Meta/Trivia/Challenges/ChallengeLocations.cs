using FBConfig;
using Tilewind.App.Logging;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Looks up the rows of the countries in which opponents live.</summary>
public sealed class ChallengeLocations
{
    /// <summary>The prefix that turns a country code into the text id of the country's name.</summary>
    public const string CountryPrefix = "COUNTRY_";

    private static readonly string[] s_fallbackGroups = ["SA", "EU", "AS", "AF"];

    private readonly Dictionary<string, ChallengeLocationConfig> _byCountryCode = [];
    private readonly Dictionary<string, ChallengeLocationConfig> _defaultByRegion = [];
    private ChallengeLocationConfig? _fallbackLocation;

    /// <summary>Indexes the rows. Of two rows with one country code, the later one wins.</summary>
    public void Setup(IEnumerable<ChallengeLocationConfig> rows)
    {
        _byCountryCode.Clear();
        _defaultByRegion.Clear();
        _fallbackLocation = null;
        foreach (ChallengeLocationConfig row in rows)
        {
            _fallbackLocation ??= row;
            _byCountryCode[row.CountryCode ?? ""] = row;
            if (row.DefaultInRegion)
                _defaultByRegion[row.GroupUid ?? ""] = row;
        }
    }

    /// <summary>Returns the country's own row, or null.</summary>
    public ChallengeLocationConfig? Find(string? country) =>
        _byCountryCode.TryGetValue(country ?? "", out ChallengeLocationConfig row) ? row : null;

    /// <summary>Returns the country's region, or that of a random country if it has no row. Empty without rows.</summary>
    public string GetGroup(string country)
    {
        ChallengeLocationConfig? row = Find(country);
        if (row is null && _byCountryCode.Count > 0)
            row = _byCountryCode.Values.ElementAt(RandomSeeds.Next(_byCountryCode.Count));

        return row?.GroupUid ?? "";
    }

    /// <summary>Returns where a player shows on the globe. A country without a row lands in a random region.</summary>
    /// <returns>Null only if the table is empty.</returns>
    public ChallengeLocationConfig? GetLocationConfigByCountry(string country)
    {
        if (Find(country) is { } own)
            return own;

        string group = s_fallbackGroups[RandomSeeds.Next(s_fallbackGroups.Length)];
        if (_defaultByRegion.TryGetValue(group, out ChallengeLocationConfig row))
            return row;

        QzvDebug.LogError(LogCat.Globe, $"Couldn't find location config with groupUid {group}");
        return _fallbackLocation;
    }
}
