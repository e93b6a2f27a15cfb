using System.Text.Json.Serialization;

namespace Tilewind.Backend.BrainCloud;

/// <summary>One setting that operators keep at the backend.</summary>
public sealed class BCGlobalPropertiesDataEntry
{
    [JsonPropertyName("name")]
    public string? Name { get; set; }

    [JsonPropertyName("description")]
    public string? Description { get; set; }

    [JsonPropertyName("value")]
    public string? Value { get; set; }
}
