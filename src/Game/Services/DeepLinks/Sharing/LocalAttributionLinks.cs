namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Stands in for the attribution service. Every link is its own short link, so none needs resolving.</summary>
public sealed class LocalAttributionLinks : IAttributionLinks
{
    public Action<string?>? LinkHandler { get; set; }

    public void CreateReferrerShortLink(
        string baseLink,
        string referrerName,
        string referrerId,
        IReadOnlyDictionary<string, string> passthrough,
        Action<string?, string?> completion) =>
        completion(passthrough[ParameterKeys.Url], null);
}
