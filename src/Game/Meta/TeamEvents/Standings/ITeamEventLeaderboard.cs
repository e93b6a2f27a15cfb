namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>The source of a team event's standings.</summary>
/// <remarks>
/// A call that gets no answer ends with null. One whose answer is unusable throws <see cref="InvalidOperationException"/>.
/// </remarks>
public interface ITeamEventLeaderboard
{
    /// <summary>Null until there are standings.</summary>
    TeamCoopLeaderboardData? LeaderboardData { get; }

    bool FetchingDataNow { get; }

    /// <summary>Forgets the standings, also the stored ones.</summary>
    void Release();

    Task<TeamCoopLeaderboardData?> SubmitScore(int ownScore, string eventUid);

    Task<TeamCoopLeaderboardData?> FetchData(string eventUid, string? leaderboardId, int leaderboardVersion);
}
