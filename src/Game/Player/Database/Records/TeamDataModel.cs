/*
 * Converts the player's team between the TeamData message and the form stored inside the profile.
 * The constructor copies the message and makes a record of each member, and ToTeamData builds a
 * new message from the current values. A value added to the team must be copied in both
 * directions, or it is lost on the way.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Player.Database.Records;

/// <summary>
/// The player's team, embedded in the <see cref="ProfileDataModel"/>. Without a <see cref="TeamUid"/> it means no team.
/// </summary>
public sealed class TeamDataModel
{
    public TeamDataModel()
    {
    }

    /// <param name="team">Null gives an empty record.</param>
    public TeamDataModel(TeamData? team)
    {
        if (team is null)
            return;

        TeamUid = team.TeamUid;
        Name = team.Name;
        Description = team.Description;
        Icon = team.Icon;
        TeamType = team.TeamType;
        Score = team.Score;
        Activity = team.Activity;
        JoinedAt = team.JoinedAt;
        Country = team.Country;
        RequiredLevel = team.RequiredLevel;
        // A message without a member list gives an empty list, so converting back yields an empty
        // list rather than null.
        Members.AddRange((team.Members ?? []).Select(static member => new TeamMemberDataModel(member)));
    }

    public string? TeamUid { get; set; }

    public string? Name { get; set; }

    public string? Description { get; set; }

    public string? Icon { get; set; }

    /// <summary>
    /// Stored although it has no setter, because StoredProperty accepts lists without one. Decoding
    /// clears this list and adds the stored members to it.
    /// </summary>
    public List<TeamMemberDataModel> Members { get; } = [];

    /// <summary>
    /// The database stores this number and skips TeamType, which only reads and writes it.
    /// </summary>
    public int TeamTypeInt { get; set; }

    public TeamType TeamType
    {
        get => (TeamType)TeamTypeInt;
        set => TeamTypeInt = (int)value;
    }

    public int Score { get; set; }

    public int Activity { get; set; }

    public long JoinedAt { get; set; }

    public string? Country { get; set; }

    public int RequiredLevel { get; set; }

    /// <summary>
    /// Returns a message even when there is no team, so callers must check TeamUid.
    /// </summary>
    public TeamData ToTeamData() => new()
    {
        TeamUid = TeamUid,
        Name = Name,
        Description = Description,
        Icon = Icon,
        Members = ToTeamMemberDataList(),
        TeamType = TeamType,
        Score = Score,
        Activity = Activity,
        JoinedAt = JoinedAt,
        Country = Country,
        RequiredLevel = RequiredLevel,
    };

    public List<TeamMemberData> ToTeamMemberDataList() => Members.ConvertAll(static member => member.ToTeamMemberData());
}
