/*
 * Answers each call with locally built rows after a short wait. The lasting state is the player's
 * score in the preferences: SubmitScore writes it, Release deletes it, and GetFakeData builds and
 * ranks new standings from it at each read of LeaderboardData. The arguments that name an event or
 * leaderboard are ignored, and the key is fixed, so all instances share one score.
 */
using Engine.Storage;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Player;

namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>Standings that need no backend: fixed rows around the player's score, which is kept in the preferences.</summary>
public sealed class TeamEventFakeLeaderboard(TeamEvent ownerEvent, IContext context, bool battleMode) : ITeamEventLeaderboard
{
    private const string OwnScoreKey = "ZV_LEADERBOARD_OWN_SCORE_KEY";
    private const int StartScore = 550;
    private const int ScoringRows = 10;
    private const int IdleRows = 9;

    private static readonly TimeSpan s_answerTime = TimeSpan.FromMilliseconds(600);

    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();

    public TeamCoopLeaderboardData LeaderboardData => GetFakeData(Preferences.GetInt(OwnScoreKey));

    public bool FetchingDataNow { get; private set; }

    public void Release() => Preferences.Delete(OwnScoreKey);

    public Task<TeamCoopLeaderboardData?> SubmitScore(int ownScore, string eventUid)
    {
        // Stored first, because AnswerAsync reads the score as soon as it starts.
        Preferences.Set(OwnScoreKey, ownScore);
        return AnswerAsync();
    }

    public Task<TeamCoopLeaderboardData?> FetchData(string eventUid, string? leaderboardId, int leaderboardVersion) =>
        AnswerAsync();

    private static TeamCoopLeaderboardEntryData FakePlayer(int number, int score) =>
        new($"player_{number}", "Player Name", avatar: null, "us", score);

    private async Task<TeamCoopLeaderboardData?> AnswerAsync()
    {
        // Taken before the wait, so a score stored during the 600 ms shows only in a later answer.
        TeamCoopLeaderboardData data = LeaderboardData;
        FetchingDataNow = true;
        await Frames.Delay(s_answerTime);
        FetchingDataNow = false;
        return data;
    }

    private TeamCoopLeaderboardData GetFakeData(int ownScore)
    {
        Profile profile = _accountManager.Profile;
        // Players 0 to 9 score 550 down to 541, players 11 to 19 score 0 and count as not
        // contributing. The total is the own score plus 550, so 40 gives 590, whatever the rows
        // add up to. In battle mode the first of ten teams carries the uid of the player's team
        // and leads with 550.
        var data = new TeamCoopLeaderboardData(ownScore, ownScore + StartScore)
        {
            TeamLeaderboardEntries =
            [
                .. Enumerable.Range(0, ScoringRows).Select(static number => FakePlayer(number, StartScore - number)),
                .. Enumerable.Range(ScoringRows + 1, IdleRows).Select(static number => FakePlayer(number, 0)),
                new(_brainCloudManager.ProfileId, profile.Name, profile.Avatar, profile.Country, ownScore),
            ],
            TeamVsTeamLeaderboardEntries =
            [
                .. Enumerable.Range(0, battleMode ? ScoringRows : 0).Select(number => new TeamVsTeamLeaderboardEntryData(
                    number == 0 ? profile.CurrentTeam?.TeamUid : $"{number}", $"{number}", icon: null, StartScore - number)),
            ],
        };
        // Needs the complete lists, since it sorts them in place before it sets ranks and prizes.
        data.AssignRanks(ownerEvent.GetContributionRewardBasedOnRankIndex, ownerEvent.GetTeamRewardBasedOnRankIndex);
        return data;
    }
}
