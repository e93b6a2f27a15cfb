using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

/// <summary>One record that the backend keeps for the player.</summary>
public sealed class BCEntity
{
    [JsonPropertyName("entityId")]
    public string? EntityId { get; set; }

    /// <summary>The name of a <see cref="BCEntityTypes"/> value.</summary>
    [JsonPropertyName("entityType")]
    public string? EntityType { get; set; }

    [JsonPropertyName("version")]
    public int Version { get; set; }

    [JsonPropertyName("createdAt")]
    public long CreatedAt { get; set; }

    [JsonPropertyName("updatedAt")]
    public long UpdatedAt { get; set; }

    /// <summary>A <see cref="BCGiftEntityData"/> for a gift, a player's profile for a favourite or suggestion.</summary>
    [JsonPropertyName("data")]
    public JsonNode? Data { get; set; }
}
