namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Where the attribution service files an install that comes from a link.</summary>
public sealed record AnalyticsParameters
{
    public string Source { get; init; } = "";

    public string Medium { get; init; } = "";

    public string Campaign { get; init; } = "";

    /// <summary>The sender's profile id.</summary>
    public string ReferrerId { get; init; } = "";

    public string Content { get; init; } = "";

    public string AppStoreId { get; init; } = "";

    public string BundleIdentifier { get; init; } = "";

    public string PackageName { get; init; } = "";

    public string iTunesCampaignToken { get; init; } = "";

    public string iTunesProviderToken { get; init; } = "";
}
