/*
 * Wraps an entity array that stays null when the JSON has no "entities".
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

public struct BCEntities
{
    [JsonPropertyName("entities")]
    public BCEntity[]? Entities { get; set; }
}
