/*
 * Builds the parameters that the ad events pass to their Initialize call, adding a key when there
 * is a value for it.
 */
using Tilewind.Services.Analytics;

namespace Tilewind.Services.Ads.Events;

public static class AdEngagementEventHelper
{
    /// <summary>Returns the parameters of an ad event. Empty values are left out.</summary>
    public static OrderedDictionary<string, object?> GetEventData(
        string? source, ImpressionData impressionData, string? reason = null)
    {
        OrderedDictionary<string, object?> parameters = [];
        if (!string.IsNullOrEmpty(source))
            parameters[Engagement.Ad.Source] = source;

        if (impressionData.Network is not null)
            parameters[Engagement.Ad.AdNetwork] = impressionData.Network;

        // A revenue of 0 counts as unknown, so the default impression that NoAdsAvailable passes
        // adds neither network nor revenue.
        if (impressionData.Revenue != 0)
            parameters[Engagement.Ad.AdRevenue] = impressionData.Revenue;

        if (!string.IsNullOrEmpty(reason))
            parameters[Engagement.Ad.Reason] = reason;

        return parameters;
    }
}
