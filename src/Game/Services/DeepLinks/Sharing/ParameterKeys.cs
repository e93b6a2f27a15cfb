/*
 * Names the entries that the link generator writes and that the link provider reads back when a
 * short link opens the game.
 */
namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>The keys of the parameters that the attribution service passes through a short link.</summary>
public static class ParameterKeys
{
    public const string CampaignName = "pcn";
    public const string UtmSource = "utm_source";
    public const string UtmMedium = "utm_medium";
    public const string UtmContent = "utm_content";
    public const string AppStoreId = "app_store_id";
    public const string BundleId = "bundle_id";
    public const string PackageName = "package_name";
    public const string ItunesCampaignToken = "itunes_campaign_token";
    public const string ItunesProviderToken = "itunes_provider_token";
    /// <summary>
    /// Holds the complete long link. It is the one entry read back on arrival, so writer and reader
    /// must agree on it.
    /// </summary>
    public const string Url = "url";
    public const string Title = "title";
    public const string Description = "description";
    public const string ImageUrl = "image_url";
}
