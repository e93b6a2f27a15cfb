/*
 * Holds phase lengths as whole minutes for the configuration, period and scheduled window that
 * refer to it; a key missing from the JSON reads as a length of 0.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The lengths of a tournament's phases in minutes.</summary>
public sealed class TStates
{
    [JsonPropertyName("enrolMins")]
    public int EnrolMins { get; set; }

    [JsonPropertyName("disallowMins")]
    public int DisallowMins { get; set; }

    [JsonPropertyName("minMins")]
    public int MinMins { get; set; }

    [JsonPropertyName("compMins")]
    public int CompMins { get; set; }

    [JsonPropertyName("bufferMins")]
    public int BufferMins { get; set; }

    [JsonPropertyName("announcementMins")]
    public int AnnouncementMins { get; set; }
}
