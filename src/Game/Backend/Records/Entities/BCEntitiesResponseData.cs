using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

/// <summary>The entities of one type.</summary>
public sealed class BCEntitiesResponseData
{
    [JsonPropertyName("entities")]
    public BCEntity[]? Entities { get; set; }
}
