using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Account;

/// <summary>The server's clock.</summary>
public struct BCTimeData
{
    /// <summary>Unix milliseconds.</summary>
    [JsonPropertyName("server_time")]
    public long ServerTime { get; set; }
}
