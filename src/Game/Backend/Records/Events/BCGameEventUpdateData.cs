using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The remote data of one competition event.</summary>
public sealed class BCGameEventUpdateData : BCBasicResponseData
{
    [JsonPropertyName("gameEventData")]
    public BCUserGameEventData? GameEventData { get; set; }
}
