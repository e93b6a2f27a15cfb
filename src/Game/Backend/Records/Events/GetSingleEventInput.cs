/*
 * Serializes to a JSON object whose single key, eventId, selects the event to fetch.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Events;

/// <summary>The input of "/comp_event/GetSingleEventRemoteData".</summary>
public sealed class GetSingleEventInput
{
    [JsonPropertyName("eventId")]
    public string? EventId { get; set; }
}
