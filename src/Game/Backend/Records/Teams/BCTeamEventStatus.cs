using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Teams;

/// <summary>Tells whether a team-versus-team event has been launched.</summary>
public sealed class BCTeamEventStatus : BCBasicResponseData
{
    /// <summary>1 means launched.</summary>
    [JsonPropertyName("status")]
    public int TeamEventStatus { get; set; }

    /// <summary>Stays 0, because <see cref="TeamEventStatus"/> takes its key.</summary>
    [JsonIgnore]
    public override int Status { get; set; }
}
