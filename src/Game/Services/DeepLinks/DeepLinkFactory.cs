using Tilewind.App.Constants;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Scripting.Actions;

namespace Tilewind.Services.DeepLinks;

/// <summary>Converts between URLs and links.</summary>
/// <remarks>
/// The kind of a link is the type word in its host, as in <c>tilewind://gift?uid=7</c>. If the host is none, as in a web
/// address, the kind comes from "link_type" and then from "feature". The scheme plays no part.
/// </remarks>
public static class DeepLinkFactory
{
    public const string InviteWord = "invite";
    public const string BuddyGiftWord = "buddygift";
    public const string PoiShareWord = "poishare";

    /// <param name="action">The type word.</param>
    /// <param name="actionParams">Already written as the query of an address.</param>
    public static string GenerateUrl(string action, string? actionParams) =>
        $"{GameConstants.UrlSchema}://{action}?{actionParams}";

    /// <summary>Reads a link. Returns the default value if the text is no absolute URL or its query is malformed.</summary>
    public static DeepLinkData GenerateFromUrl(string? url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? address) || ReadQuery(address) is not { } parameters)
            return default;

        DeepLinkType type = new[] { address.Host, parameters.Find(DeepLinkKeys.LinkType), parameters.Find(DeepLinkKeys.Feature) }
            .Select(GetTypeFromPath)
            .FirstOrDefault(static found => found != DeepLinkType.None);
        return new DeepLinkData(url, type, parameters);
    }

    public static DeepLinkType GetTypeFromPath(string? word) => word?.ToLowerInvariant() switch
    {
        "promo" => DeepLinkType.Promo,
        InviteWord => DeepLinkType.Invite,
        BuddyGiftWord => DeepLinkType.BuddyGift,
        "gift" => DeepLinkType.GenericGift,
        PoiShareWord => DeepLinkType.PoiShare,
        "modal" => DeepLinkType.Modal,
        _ => DeepLinkType.None,
    };

    /// <summary>Returns the decoded query, or null if the text is no absolute URL or its query is malformed.</summary>
    public static IReadOnlyDictionary<string, string>? GetParamsFromUrl(string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out Uri? address) ? ReadQuery(address) : null;

    private static Dictionary<string, string>? ReadQuery(Uri address)
    {
        string query = address.Query;
        if (query.Length > 1 && !Array.TrueForAll(query.Split('&'), static element => element.Contains('=')))
            return null;

        return UriBuilderExtensions.GetDictionaryFromQueryString(query)
            .ToDictionary(static entry => entry.Key, static entry => (string)entry.Value);
    }
}
