/*
 * Turns a country code or name into a sprite name and loads that sprite through the assets
 * manager; names are converted to codes first.
 */
using Tilewind.Core;

namespace Tilewind.Content.Resources;

/// <summary>Loads the small flags of countries.</summary>
public sealed class FlagsLoader(IAssetsManager assetsManager)
{
    private const string FallbackFlag = "small_us";
    private const string FlagPrefix = "small_";

    private readonly IAssetsManager _assetsManager = assetsManager;

    /// <summary>
    /// A null or empty code loads small_us, while "fr" loads small_fr.
    /// </summary>
    public Task<Sprite?> GetSmallFlagByCountryCodeAsync(string? countryCode) =>
        _assetsManager.LoadSpriteAsync(string.IsNullOrEmpty(countryCode) ? FallbackFlag : FlagPrefix + countryCode);

    public Task<Sprite?> GetSmallFlagByCountryNameAsync(string? countryName) =>
        GetSmallFlagByCountryCodeAsync(Util.ConvertCountryNameToCountryCode(countryName));
}
