using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Leaderboards;

namespace Tilewind.Backend.Records.Events;

/// <summary>The player's league in one competition event, and the event's periods.</summary>
public sealed class BCUserGameEventData : BCBasicResponseData
{
    [JsonPropertyName("eventId")]
    public string? EventId { get; set; }

    /// <summary>"Silver", "Golden" or "Fire".</summary>
    [JsonPropertyName("league")]
    public string? League { get; set; }

    [JsonPropertyName("schedule")]
    public TScheduledTime[]? Schedule { get; set; }

    [JsonPropertyName("currentPeriod")]
    public TScheduledTime? CurrentPeriod { get; set; }
}
