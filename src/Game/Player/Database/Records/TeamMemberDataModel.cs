/*
 * Copies one team member between the TeamMemberData message and the form stored in the profile's
 * team. TeamDataModel calls the copying constructor for each member it receives and
 * ToTeamMemberData for each one it gives back. Members are stored as items of the team's list,
 * without a database entry or key of their own, so a change to one is saved by updating the
 * profile.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Player.Database.Records;

/// <summary>One member in a <see cref="TeamDataModel"/>.</summary>
public sealed class TeamMemberDataModel
{
    /// <summary>
    /// RecordCodec creates each stored member through this constructor, then sets its properties by
    /// name.
    /// </summary>
    public TeamMemberDataModel()
    {
    }

    public TeamMemberDataModel(TeamMemberData member)
    {
        Uid = member.Uid;
        Name = member.Name;
        Avatar = member.Avatar;
        Trophies = member.Trophies;
        LastActivityTimestamp = member.LastActivityTimestamp;
        Country = member.Country;
        IsAdmin = member.IsAdmin;
        IsOwner = member.IsOwner;
        AvatarDecorations = member.AvatarDecorations;
        HelpCount = member.HelpCount;
    }

    public string? Uid { get; set; }

    public string? Name { get; set; }

    public string? Avatar { get; set; }

    public int Trophies { get; set; }

    public long LastActivityTimestamp { get; set; }

    public string? Country { get; set; }

    public bool IsAdmin { get; set; }

    public bool IsOwner { get; set; }

    public string? AvatarDecorations { get; set; }

    public int HelpCount { get; set; }

    /// <summary>
    /// Mirrors the copying constructor; a property left out of either is lost between message and
    /// record.
    /// </summary>
    public TeamMemberData ToTeamMemberData() => new()
    {
        Uid = Uid,
        Name = Name,
        Avatar = Avatar,
        Trophies = Trophies,
        LastActivityTimestamp = LastActivityTimestamp,
        Country = Country,
        IsAdmin = IsAdmin,
        IsOwner = IsOwner,
        AvatarDecorations = AvatarDecorations,
        HelpCount = HelpCount,
    };
}
