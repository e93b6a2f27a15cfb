using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>A script result that carries a record under "data".</summary>
public class BCBasicResponseData<T> : BCBasicResponseData
{
    [JsonPropertyName("data")]
    public T? Data { get; set; }
}
