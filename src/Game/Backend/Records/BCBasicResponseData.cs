using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>The base of every script result.</summary>
public class BCBasicResponseData
{
    /// <summary>200 or 0 means success.</summary>
    [JsonPropertyName("status")]
    public virtual int Status { get; set; }

    [JsonPropertyName("reasonCode")]
    public virtual int ReasonCode { get; set; }

    [JsonPropertyName("debugLog")]
    public string? DebugLog { get; set; }
}
