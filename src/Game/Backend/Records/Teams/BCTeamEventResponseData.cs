using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Teams;

/// <summary>The result of a team event's fetch or score submission, gathered into a record that can be stored.</summary>
public sealed class BCTeamEventResponseData : BCBasicResponseData
{
    [JsonConstructor]
    public BCTeamEventResponseData(
        List<BCTeamEventMembersData>? members,
        string? localLeaderboardId,
        int localLeaderboardVersion,
        int? teamScore,
        List<BCTeamVsTeamData>? teams)
    {
        TeamEventData = new BCTeamEventData
        {
            LocalLeaderboardId = localLeaderboardId,
            LocalLeaderboardVersion = localLeaderboardVersion,
            TeamScore = teamScore,
        };
        Members.AddRange(members ?? []);
        Teams.AddRange(teams ?? []);
    }

    [JsonIgnore]
    public BCTeamEventData TeamEventData { get; }

    // The JSON reader binds each constructor parameter to a member of the same name and type.
    [JsonInclude]
    private List<BCTeamEventMembersData> Members => TeamEventData.Members;

    [JsonInclude]
    private string? LocalLeaderboardId => TeamEventData.LocalLeaderboardId;

    [JsonInclude]
    private int LocalLeaderboardVersion => TeamEventData.LocalLeaderboardVersion;

    [JsonInclude]
    private int? TeamScore => TeamEventData.TeamScore;

    [JsonInclude]
    private List<BCTeamVsTeamData> Teams => TeamEventData.Teams;
}
