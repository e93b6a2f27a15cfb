using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

/// <summary>A list of entities.</summary>
public struct BCEntities
{
    [JsonPropertyName("entities")]
    public BCEntity[]? Entities { get; set; }
}
