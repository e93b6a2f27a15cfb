/*
 * Bundles a long link with its analytics and preview data, as the input of a link generator.
 */
namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>A long link, with what the attribution service keeps beside it.</summary>
public sealed class DynamicLinkComponents(Uri link, string domainUriPrefix)
{
    private const string Scheme = "https://";

    public Uri Link => link;

    /// <summary>
    /// Normalized once, so that generators can append a path directly: a bare domain gets the
    /// scheme, a complete prefix stays as it is.
    /// </summary>
    public string DomainUriPrefix { get; } =
        domainUriPrefix.StartsWith(Scheme, StringComparison.Ordinal) ? domainUriPrefix : Scheme + domainUriPrefix;

    public required AnalyticsParameters AnalyticsParameters { get; init; }

    public required SocialMetaTagParameters SocialMetaTagParameters { get; init; }
}
