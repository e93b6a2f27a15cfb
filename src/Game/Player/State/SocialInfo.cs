/*
 * Keeps two ranks for each leaderboard category in the saved SocialData: the one last seen and the
 * one last visualized. SetLastSeenRank stores a new seen rank, GetVisualizedSeenRankDif tells how
 * far it lies from the visualized one, and AssignSeenToVisualized then levels the two. Call them
 * in that order, because the difference is 0 once the ranks are level. The same five category
 * names are matched in every switch, so a new category has to be added to all of them.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player.State;

/// <summary>Keeps the ranks in the saved game.</summary>
public sealed class SocialInfo : ISocialInfo
{
    private readonly SocialData _data;

    /// <summary>
    /// Changes the object it is given: missing dictionaries are created and negative seen ranks
    /// become 0, so later readers need not check for either.
    /// </summary>
    public SocialInfo(SocialData data)
    {
        _data = data;
        data.GiftSentDict ??= [];
        data.LivesAskDict ??= [];
        data.GiftAskDict ??= [];
        data.LastSeenRankWeeklyCountry = Math.Max(0, data.LastSeenRankWeeklyCountry);
        data.LastSeenRankWeeklyWorld = Math.Max(0, data.LastSeenRankWeeklyWorld);
        data.LastSeenRankWeeklyFriends = Math.Max(0, data.LastSeenRankWeeklyFriends);
        data.LastSeenRankWorld = Math.Max(0, data.LastSeenRankWorld);
        data.LastSeenRankCountry = Math.Max(0, data.LastSeenRankCountry);
        data.LastSeenTeamsWorld = Math.Max(0, data.LastSeenTeamsWorld);
        data.LastSeenTeamsCountry = Math.Max(0, data.LastSeenTeamsCountry);
    }

    public int GetLastSeenRank(string category) => category switch
    {
        "PlayersWeekly" => _data.LastSeenRankWeeklyWorld,
        "PlayersWorld" => _data.LastSeenRankWorld,
        "PlayersCountry" => _data.LastSeenRankCountry,
        "TeamsWorld" => _data.LastSeenTeamsWorld,
        "TeamsCountry" => _data.LastSeenTeamsCountry,
        _ => 0,
    };

    /// <summary>
    /// A negative value is stored as 0, and an unknown category stores nothing.
    /// </summary>
    public void SetLastSeenRank(string category, int value)
    {
        int rank = Math.Max(0, value);
        _ = category switch
        {
            "PlayersWeekly" => _data.LastSeenRankWeeklyWorld = rank,
            "PlayersWorld" => _data.LastSeenRankWorld = rank,
            "PlayersCountry" => _data.LastSeenRankCountry = rank,
            "TeamsWorld" => _data.LastSeenTeamsWorld = rank,
            "TeamsCountry" => _data.LastSeenTeamsCountry = rank,
            _ => 0,
        };
    }

    public void AssignSeenToVisualized(string category)
    {
        int rank = GetLastSeenRank(category);
        _ = category switch
        {
            "PlayersWeekly" => _data.LastVisualizedRankWeeklyWorld = rank,
            "PlayersWorld" => _data.LastVisualizedRankWorld = rank,
            "PlayersCountry" => _data.LastVisualizedRankCountry = rank,
            "TeamsWorld" => _data.LastVisualizedTeamsWorld = rank,
            "TeamsCountry" => _data.LastVisualizedTeamsCountry = rank,
            _ => 0,
        };
    }

    /// <summary>
    /// Positive when the seen rank is the smaller number: visualized 50 and seen 42 give 8. An
    /// unknown category gives 0 - 0 = 0.
    /// </summary>
    public int GetVisualizedSeenRankDif(string category) => GetVisualizedRank(category) - GetLastSeenRank(category);

    private int GetVisualizedRank(string category) => category switch
    {
        "PlayersWeekly" => _data.LastVisualizedRankWeeklyWorld,
        "PlayersWorld" => _data.LastVisualizedRankWorld,
        "PlayersCountry" => _data.LastVisualizedRankCountry,
        "TeamsWorld" => _data.LastVisualizedTeamsWorld,
        "TeamsCountry" => _data.LastVisualizedTeamsCountry,
        _ => 0,
    };
}
