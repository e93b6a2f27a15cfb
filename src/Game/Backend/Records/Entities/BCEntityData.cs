using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

/// <summary>Identifies an entity that was just created.</summary>
public sealed class BCEntityData
{
    [JsonPropertyName("entityId")]
    public string? EntityId { get; set; }

    [JsonPropertyName("entityType")]
    public string? EntityType { get; set; }
}
