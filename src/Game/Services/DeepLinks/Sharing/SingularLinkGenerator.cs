/*
 * Adapts the callback-based attribution service to an awaitable link generator. It flattens the
 * analytics, the preview and the long link into one set of pass-through parameters, requests a
 * short link, and completes its task when the service calls back.
 */
using Tilewind.App.Constants;

namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Asks the attribution service for short links. Its tasks never fail: an error becomes a warning.</summary>
public sealed class SingularLinkGenerator(IAttributionLinks attribution) : ILinkGenerator
{
    /// <summary>
    /// The long link travels as a parameter, while the base link consists just of the domain prefix
    /// and a fixed path.
    /// </summary>
    public async Task<ShortDynamicLink> GetShortLinkAsync(DynamicLinkComponents components)
    {
        AnalyticsParameters analytics = components.AnalyticsParameters;
        SocialMetaTagParameters preview = components.SocialMetaTagParameters;
        var passthrough = new OrderedDictionary<string, string>
        {
            [ParameterKeys.CampaignName] = analytics.Campaign,
            [ParameterKeys.UtmSource] = analytics.Source,
            [ParameterKeys.UtmMedium] = analytics.Medium,
            [ParameterKeys.UtmContent] = analytics.Content,
            [ParameterKeys.AppStoreId] = analytics.AppStoreId,
            [ParameterKeys.BundleId] = analytics.BundleIdentifier,
            [ParameterKeys.PackageName] = analytics.PackageName,
            [ParameterKeys.ItunesCampaignToken] = analytics.iTunesCampaignToken,
            [ParameterKeys.ItunesProviderToken] = analytics.iTunesProviderToken,
            [ParameterKeys.Url] = components.Link.OriginalString,
            [ParameterKeys.Title] = preview.Title,
            [ParameterKeys.Description] = preview.Description,
            [ParameterKeys.ImageUrl] = preview.ImageUrl?.OriginalString ?? "",
        };

        // Puts the request off to the next frame, after the parameters have been collected.
        await Frames.Next();
        // Bridges the callback to the await below. The task stays open until the service answers.
        var made = new TaskCompletionSource<ShortDynamicLink>();
        // A null or malformed link gives a null Url, and an error gives one warning. The two are
        // judged separately, so an answer may carry both a link and a warning. Should the service
        // call back twice, the first answer counts.
        attribution.CreateReferrerShortLink(
            $"{components.DomainUriPrefix}/{GameConstants.DynamicLinkBasePath}",
            analytics.Campaign,
            analytics.ReferrerId,
            passthrough,
            (link, error) => made.TrySetResult(new ShortDynamicLink(
                Uri.TryCreate(link, UriKind.Absolute, out Uri? url) ? url : null, error is null ? [] : [error])));
        return await made.Task;
    }
}
