using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Account;

/// <summary>A sign-in token for the help desk.</summary>
public sealed class BCZendeskJwtResponseData : BCBasicResponseData
{
    [JsonPropertyName("token")]
    public string? Token { get; set; }

    /// <summary>Seconds from receipt.</summary>
    [JsonPropertyName("tokenExpiresAfter")]
    public int TokenExpiresAfter { get; set; }
}
