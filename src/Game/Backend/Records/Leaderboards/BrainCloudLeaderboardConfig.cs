/*
 * Maps the JSON configuration of one leaderboard to plain properties, with nested objects for the
 * current period, the scheduled windows and the tournament phases. BCLeaderboardConfigDataEntry
 * holds these configurations in a dictionary. Keys missing from the JSON leave the property at its
 * initial value: 0 or false for plain numbers and flags, null for nullable members, and an empty
 * list for TScheduled.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The schedule and tournament settings of a rotating leaderboard.</summary>
public sealed class BrainCloudLeaderboardConfig
{
    [JsonPropertyName("leaderboardId")]
    public string? LeaderboardId { get; set; }

    [JsonPropertyName("dbVersion")]
    public int DbVersion { get; set; }

    [JsonPropertyName("resetAt")]
    public long ResetAt { get; set; }

    [JsonPropertyName("leaderboardType")]
    public string? LeaderboardType { get; set; }

    /// <summary>"DAILY", "WEEKLY" or "ADHOC".</summary>
    [JsonPropertyName("rotationType")]
    public string? RotationType { get; set; }

    [JsonPropertyName("retainedCount")]
    public int RetainedCount { get; set; }

    /// <summary>
    /// Nullable, so a missing key (null) can be told from an explicit false.
    /// </summary>
    [JsonPropertyName("pacerEnabled")]
    public bool? PacerEnabled { get; set; }

    [JsonPropertyName("pacerConfig")]
    public List<PacerConfig>? PacerConfig { get; set; }

    /// <summary>
    /// Without the converter the object-typed values would arrive as JsonElement instead of plain
    /// texts, numbers, flags, lists and maps.
    /// </summary>
    [JsonPropertyName("data")]
    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? Data { get; set; }

    [JsonPropertyName("numDaysToRotate")]
    public int NumDaysToRotate { get; set; }

    [JsonPropertyName("entryType")]
    public string? EntryType { get; set; }

    /// <summary>The code of the first entry is the tournament code of the current period.</summary>
    [JsonPropertyName("tConfigs")]
    public Dictionary<string, TConfig>? TConfigs { get; set; }

    [JsonPropertyName("tStates")]
    public TStates? TStates { get; set; }

    [JsonPropertyName("tAutoJoin")]
    public bool TAutoJoin { get; set; }

    [JsonPropertyName("tAutoClaim")]
    public bool TAutoClaim { get; set; }

    [JsonPropertyName("tEnabled")]
    public bool TEnabled { get; set; }

    [JsonPropertyName("tTemplateOnly")]
    public bool TTemplateOnly { get; set; }

    /// <summary>
    /// Null when the JSON gives no expiry, unlike ResetAt, where a missing key reads as 0.
    /// </summary>
    [JsonPropertyName("expiry")]
    public long? Expiry { get; set; }

    [JsonPropertyName("currentVersionId")]
    public int CurrentVersionId { get; set; }

    /// <summary>
    /// Can be null, so check it before calling ContainsTime, which reads the period's bounds.
    /// </summary>
    [JsonPropertyName("currentPeriod")]
    public Period? CurrentPeriod { get; set; }

    /// <summary>
    /// The initial empty list survives only a missing key; an explicit JSON null replaces it with
    /// null, so readers still need a null check.
    /// </summary>
    [JsonPropertyName("tScheduled")]
    public List<TScheduled>? TScheduled { get; set; } = [];
}
