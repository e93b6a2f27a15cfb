using FBConfig;
using Tilewind.App.Platform;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Promotions;

/// <summary>Sorts countries into the tiers of <see cref="CountriesTiersConfig"/>.</summary>
internal sealed class CountryTiers
{
    /// <summary>The tiers in lookup order. The first is the fallback, so its own countries are never tested.</summary>
    private readonly List<(string Tag, string[] Codes)> _tiers;

    public CountryTiers(IReadOnlyCollection<CountriesTiersConfigT> rows)
    {
        IEnumerable<CountriesTiersConfigT> ordered = rows.FirstOrDefault(static row => string.IsNullOrEmpty(row.Countries))
            is { } fallback
            ? rows.Where(row => row != fallback).Prepend(fallback)
            : rows.OrderByDescending(static row => row.Uid, StringComparer.Ordinal);
        _tiers = [.. ordered.Select(static row => (row.TierTag ?? "", (row.Countries ?? "").Split(',', ';', '\n')))];
    }

    /// <summary>Returns the country that the preferences name, else the device's, in lower case.</summary>
    public static string GetCountryCode() =>
        (MultiDevice.GetCountryCode() is { Length: > 0 } chosen ? chosen : PlatformUtil.GetCurrentCountryCode())
        .ToLowerInvariant();

    /// <summary>Returns the tag of the country's tier; the empty string if there are no tiers.</summary>
    public string GetCountryTier(string countryCode) => _tiers.Count == 0
        ? ""
        : _tiers.Skip(1).FirstOrDefault(tier => tier.Codes.Contains(countryCode), _tiers[0]).Tag;
}
