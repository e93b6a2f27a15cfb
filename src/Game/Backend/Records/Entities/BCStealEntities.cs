using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

/// <summary>The player's entities of the type "Steal".</summary>
public sealed class BCStealEntities
{
    [JsonPropertyName("entities")]
    public BCEntity[]? Entities { get; set; }
}
