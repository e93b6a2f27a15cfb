/*
 * Supplies the battle's rules to the common team event logic: when it launches, who wins a prize,
 * and which backend calls it uses. Launching takes two steps, as the backend is first asked for
 * the battle's status and only a fitting reply goes on to the base launch. Prizes come from the
 * config row by the team's rank index, and are due only on final standings. TeamEventPrizes reads
 * and marks them, and ends a claim with TryFinalizeEvent.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Teams;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents.Battle;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Teams compete for the higher score. Each member of a top team who has scored gets the prize of its place.</summary>
public sealed class TeamVsTeamEvent : TeamEvent
{
    private const string InTeamDescLocTextId = "TEAMVSTEAM_IN_TEAM_DESC";
    private const string NotInTeamDescLocTextId = "TEAMVSTEAM_NOT_IN_TEAM_DESC";
    private const string InTeamInfoDescriptionId = "TEAMVSSTEAM_IN_TEAM_INFO_DESC";
    private const string TeamVSTeamContributionRewardTitleText = "TEAMVSTEAM_CONTRIBUTION_REWARD_TITLE";
    /// <summary>
    /// Put before the reward keys in GetTeamRewardBasedOnRankIndex only, so the key "x" becomes
    /// "heap_x" there. The reward that is paid keeps its plain keys.
    /// </summary>
    private const string PrizePreFix = "heap_";
    private const int TeamEventActiveStatus = 1;

    public TeamVsTeamEvent(IContext context, TeamEventConfig row, ISchedulableDataProvider clock)
        : base(context, row, clock)
    {
        Leaderboard = new TeamEventLeaderboard(this, context, battleMode: true);
        // Called for each new object, so each time TeamEventManager rebuilds its events the battle
        // calls for its standings again.
        FetchLeaderboardData(silent: false);
    }

    /// <summary>
    /// A connection is required because Launch has to ask the backend first.
    /// </summary>
    public override bool IsReadyToLaunch => !IsLaunched && ConnectivityStatusManager.ConnectivityReachable && IsOpen;

    /// <summary>
    /// Places count from 1, and the (-1, 0) of a missing entry fails the first comparison. With
    /// three rewards, place 3 wins and place 4 does not. The player must also have scored at least
    /// 1, so a member who did not play gets nothing.
    /// </summary>
    public override bool HasTeamVsTeamRewardToCollect =>
        HasFinalStandings
        && !State!.TeamVsTeamRewardCollected
        && GetOwnRankAndScore() is ( >= 1, >= 1)
        && GetOwnTeamRankAndScore() is ( >= 1 and var place, >= 1)
        && place <= GetTopTeamRewardsCount();

    /// <summary>Returns the player's place and score in the team, or (-1, 0).</summary>
    public (int Rank, int Score) GetOwnRankAndScore() => OwnEntry is { } own ? (own.Rank, own.Score) : (-1, 0);

    /// <summary>Returns the team's place and score in the battle, or (-1, 0).</summary>
    public (int Rank, int Score) GetOwnTeamRankAndScore() => OwnTeamEntry is { } team ? (team.TeamRank, team.TeamScore) : (-1, 0);

    public override TeamVsTeamLeaderboardEntryData? GetOwnTeamDetails() => OwnTeamEntry;

    public override int GetTopTeamRewardsCount() => EventConfig.TopTeamsRewards?.Count ?? 0;

    /// <summary>
    /// Has three outcomes: null once the prize is collected, the configured reward if it is due,
    /// and an empty dictionary if none is due.
    /// </summary>
    public override Dictionary<string, int>? GetTeamVsTeamReward() =>
        State is { TeamVsTeamRewardCollected: true } ? null
        : HasTeamVsTeamRewardToCollect ? RewardOf(GetOwnTeamRankIndex())
        : EmptyRewardDict;

    public override Dictionary<string, int> GetTeamRewardBasedOnRankIndex(int rankIndex) =>
        RewardOf(rankIndex).ToDictionary(static item => PrizePreFix + item.Key, static item => item.Value);

    public override string GetInfoModeDescription() => LocalizationManager.getLocalizedText(InTeamInfoDescriptionId);

    public override string GetDescription(bool isInTeam) =>
        LocalizationManager.getLocalizedTextWithArgs(isInTeam ? InTeamDescLocTextId : NotInTeamDescLocTextId, MainTitle);

    /// <summary>
    /// Returns the text id itself, which TeamEventPrizes passes to the reward modal as its title.
    /// </summary>
    public override string GetContributionRewardText() => TeamVSTeamContributionRewardTitleText;

    /// <summary>
    /// Opens by itself only to present the result of a battle the player has joined;
    /// TeamEventManager also requires a connection.
    /// </summary>
    public override bool ShouldBeAutoShown(EventAutoshowCondition condition) =>
        condition == EventAutoshowCondition.Normal && Joined && Finished;

    public override void OpenMainModal(ShowMode showMode, bool isFinalState) =>
        ShowMainModal<TeamVsTeamMainController>(ModalsType.TeamVsTeamEventMainModal, showMode, isFinalState);

    public override void TryFinalizeEvent()
    {
        TryFinalize();
        TryLeaveAndRelease();
    }

    /// <summary>
    /// Releases the event without paying anything; TeamEventManager processes the states right
    /// afterwards.
    /// </summary>
    public override void OnTeamChanged() => Release();

    public override void FetchTeamEvent(
        string eventUid, string? leaderboardId, int leaderboardVersion, Action<BCTeamEventResponse> success, Action failure) =>
        BrainCloudManager.FetchTeamVsTeamEvent(eventUid, leaderboardId, leaderboardVersion, success, failure);

    public override void SubmitTeamEventScore(string eventUid, int score, Action<BCTeamEventResponse> success, Action failure) =>
        BrainCloudManager.SubmitTeamVsTeamEventScore(eventUid, score, success, failure);

    /// <summary>Launches only if the backend says that the battle runs. After a failure it is asked again later.</summary>
    protected override void Launch() => BrainCloudManager.FetchTeamVsTeamStatus(Uid, OnStatusFetched, failure: null);

    /// <summary>
    /// IsReadyToLaunch is tested again because things may have changed since the request: the
    /// battle may have closed, the connection may be gone, or an earlier reply may have launched it
    /// already.
    /// </summary>
    private void OnStatusFetched(BCTeamEventStatusResponse reply)
    {
        // Several requests may have been under way.
        if (reply is { IsSuccess: true, Response.TeamEventStatus: TeamEventActiveStatus } && IsReadyToLaunch)
            base.Launch();
    }

    /// <summary>
    /// An index outside the list, negative ones included, does not throw but passes a default value
    /// to ParseReward, as does a missing list.
    /// </summary>
    private Dictionary<string, int> RewardOf(int rankIndex) =>
        ParseReward(EventConfig.TopTeamsRewards?.ElementAtOrDefault(rankIndex));
}
