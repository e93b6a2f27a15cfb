/*
 * Turns profiles, teams and server leaderboard entries into Score rows in two steps.
 * ToSocialUserInfo and ToSocialTeamInfo first bring each source into a common shape for players or
 * teams, and fill gaps in the server's entries. ToScoreData then adds the rank and the own-row
 * mark, which the caller supplies.
 */
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.Profiles;

namespace Tilewind.Meta.Leaderboards;

/// <summary>Converts the records of the account and of the server into the rows of a leaderboard.</summary>
public static class UserInfoExtensions
{
    public const string DefaultCountry = "US";

    private const string DefaultLocation = "MainProgression";
    private const string DefaultLevel = "level1";

    /// <summary>
    /// The trophies come from the caller and not from the profile, so the caller decides which
    /// total the row shows.
    /// </summary>
    public static SocialUserInfo ToSocialUserInfo(this IPublicProfile profile, int trophies) => new()
    {
        Uid = profile.Uid,
        Name = profile.Name,
        Avatar = profile.Avatar,
        Country = profile.Country,
        HighestPassedLevel = profile.HighestPassedLevelId,
        LastUnlockedLocation = profile.LastUnlockedLocationId,
        Trophies = trophies,
    };

    /// <summary>
    /// Each fallback applies on its own: an entry without friend data gets all three defaults,
    /// while one that lacks only the country gets US and keeps its level and location.
    /// </summary>
    public static SocialUserInfo ToSocialUserInfo(this BCPlayerLeaderboardEntry entry) => new()
    {
        Uid = entry.PlayerId,
        Name = entry.Name,
        Avatar = entry.PictureUrl,
        Country = entry.SummaryFriendData?.Country ?? DefaultCountry,
        HighestPassedLevel = entry.SummaryFriendData?.HighestPassedLevelId ?? DefaultLevel,
        LastUnlockedLocation = entry.SummaryFriendData?.LastUnlockedLocationId ?? DefaultLocation,
        Trophies = entry.Score,
    };

    public static SocialTeamInfo ToSocialTeamInfo(this TeamData team) =>
        new() { Uid = team.TeamUid, Name = team.Name, Avatar = team.Icon, Country = team.Country, Trophies = team.Score };

    /// <summary>
    /// A team without summary data gets an empty icon and country, not the default country used for
    /// players.
    /// </summary>
    public static SocialTeamInfo ToSocialTeamInfo(this BCGroupLeaderboardEntry entry) => new()
    {
        Uid = entry.GroupId,
        Name = entry.GroupName,
        Avatar = entry.GroupSummaryData?.Icon ?? "",
        Country = entry.GroupSummaryData?.Country ?? "",
        Trophies = entry.Score,
    };

    /// <summary>
    /// A null uid becomes an empty string, since Score.Uid is not nullable.
    /// </summary>
    public static Score ToScoreData(this SocialUserInfo user, int position, bool isOwn) => new(
        user.Uid ?? "",
        user.Name,
        user.Country,
        user.Trophies,
        user.Avatar,
        position,
        user.LastUnlockedLocation,
        user.HighestPassedLevel,
        isOwn);

    public static Score ToScoreData(this SocialTeamInfo team, int position, bool isOwn) =>
        new(team.Uid ?? "", team.Name, team.Country, team.Trophies, team.Avatar, position, null, null, isOwn);
}
