using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Teams;

/// <summary>The outcome of nudging a team member.</summary>
public sealed class BCTeamNudgeResponseData : BCBasicResponseData
{
    [JsonPropertyName("status")]
    public int NudgeStatus { get; set; }

    [JsonPropertyName("reasonCode")]
    public TeamNudgeError ErrorCode { get; set; }

    /// <summary>Stays 0, because <see cref="NudgeStatus"/> takes its key.</summary>
    [JsonIgnore]
    public override int Status { get; set; }

    /// <summary>Stays 0, because <see cref="ErrorCode"/> takes its key.</summary>
    [JsonIgnore]
    public override int ReasonCode { get; set; }
}
