using System.Text.Json.Serialization;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The settings that operators keep at the backend, by their names.</summary>
public readonly record struct BCLoadConfigs(
    [property: JsonPropertyName("GlobalProperties")] IReadOnlyDictionary<string, BCGlobalPropertiesDataEntry>? GlobalProperties);
