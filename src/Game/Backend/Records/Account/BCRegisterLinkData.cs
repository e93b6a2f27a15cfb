using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Account;

/// <summary>A share link and the deep link that it opens.</summary>
public readonly record struct BCRegisterLinkData(
    [property: JsonPropertyName("url")] string? Url,
    [property: JsonPropertyName("deeplink")] string? DeepLink);
