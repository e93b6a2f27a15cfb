/*
 * Describes when one run of a leaderboard starts and ends, and the registration, play and
 * processing times of its tournament. BrainCloudModelsExtensions.ContainsTime reads only
 * StartingAt and EndingAt, and treats them as a half-open range: with 1000 and 2000, the instants
 * 1000 and 1999 lie inside and 2000 does not. The tournament times play no part in that test.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>One period of a rotating leaderboard. Times are Unix milliseconds.</summary>
public sealed class Period
{
    [JsonPropertyName("versionId")]
    public int VersionId { get; set; }

    /// <summary>The first instant of the period.</summary>
    [JsonPropertyName("startingAt")]
    public long StartingAt { get; set; }

    /// <summary>The first instant after the period.</summary>
    [JsonPropertyName("endingAt")]
    public long EndingAt { get; set; }

    [JsonPropertyName("rotationType")]
    public string? RotationType { get; set; }

    [JsonPropertyName("numDaysToRotate")]
    public int NumDaysToRotate { get; set; }

    [JsonPropertyName("tConfigVers")]
    public Dictionary<string, int>? TConfigVers { get; set; }

    [JsonPropertyName("tState")]
    public string? TState { get; set; }

    [JsonPropertyName("tAutoJoin")]
    public bool TAutoJoin { get; set; }

    [JsonPropertyName("tAutoClaim")]
    public bool TAutoClaim { get; set; }

    /// <summary>
    /// Not nullable, like the other times here: a missing key reads as 0, which is also the epoch,
    /// so the two cannot be told apart.
    /// </summary>
    [JsonPropertyName("tRegistrationStart")]
    public long TRegistrationStart { get; set; }

    [JsonPropertyName("tRegistrationEnd")]
    public long TRegistrationEnd { get; set; }

    [JsonPropertyName("tPlayStart")]
    public long TPlayStart { get; set; }

    [JsonPropertyName("tPlayEnd")]
    public long TPlayEnd { get; set; }

    [JsonPropertyName("tProcessingStartAt")]
    public long TProcessingStartAt { get; set; }

    [JsonPropertyName("tProcessingJobId")]
    public string? TProcessingJobId { get; set; }

    [JsonPropertyName("tRegistrationStartJobId")]
    public string? TRegistrationStartJobId { get; set; }

    [JsonPropertyName("tPlayStartJobId")]
    public string? TPlayStartJobId { get; set; }

    [JsonPropertyName("tPlayEndJobId")]
    public string? TPlayEndJobId { get; set; }

    /// <summary>
    /// Lengths in minutes, while the times above are instants in milliseconds; multiply by 60000
    /// before adding one to the other.
    /// </summary>
    [JsonPropertyName("tStates")]
    public TStates? TStates { get; set; }
}
