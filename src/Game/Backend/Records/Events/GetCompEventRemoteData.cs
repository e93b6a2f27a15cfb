using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The remote data of all competition events.</summary>
public sealed class GetCompEventRemoteData : BCBasicResponseData
{
    [JsonPropertyName("gameEventData")]
    public BCUserGameEventData[]? GameDtos { get; set; }
}
