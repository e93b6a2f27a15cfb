using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>A reply that carries a record under "data".</summary>
public class BCResponse<T> : BCResponseBase
{
    [JsonPropertyName("data")]
    public T? Data { get; set; }
}
