using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Leaderboards;

/// <summary>The prizes of the weekly tournament by place, as the server's payout rules give them.</summary>
public sealed class WeeklyLeaderboardRewardsManager : IContextInitializable
{
    public const string WeeklyCategory = LeaderboardFilterTypes.PlayersWeekly;

    /// <summary>The rewards by place, starting with the first; null for a place without a prize.</summary>
    private readonly List<Dictionary<string, int>?> _rewardsList = [];

    private ILeaderboardManager _leaderboardManager = null!;
    private WeeklyLeaderboardManager _weeklyLeaderboardManager = null!;

    private int OwnPlace => _leaderboardManager.GetOwnPlayerRankPosition(WeeklyCategory);

    public void InitializeByContext(IContext context)
    {
        _leaderboardManager = context.Resolve<ILeaderboardManager>();
        _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
    }

    /// <summary>Applies the rules in order: one for a single place overrides earlier ones, a range fills only gaps.</summary>
    public void UpdateRewards(IReadOnlyList<BCPayoutRule?>? payoutRules)
    {
        if (payoutRules is null)
        {
            QzvDebug.LogError(LogCat.Leaderboards, "Payout rules are null");
            return;
        }

        _rewardsList.Clear();
        foreach (BCPayoutRule? rule in payoutRules)
        {
            if (rule?.Rank is not { } rank)
                LogMissing("rank");
            else if (rule.Reward?.GetRewards() is not { } amounts)
                LogMissing("reward");
            else
                Apply(rank, amounts.ToDictionary(static amount => amount.Key, Multiply));
        }

        int Multiply(KeyValuePair<string, int> amount) => amount.Value * _weeklyLeaderboardManager.RewardMultiplier;

        static void LogMissing(string part) => QzvDebug.LogError(
            LogCat.Leaderboards, $"One of the {part} objects in payout rules is null which is not supposed to happen");
    }

    /// <summary>Returns null for a place without a prize. A player who is alone on the leaderboard wins nothing.</summary>
    public Dictionary<string, int>? GetRewardFor(int place) =>
        _leaderboardManager.GetFilteredScoresData(WeeklyCategory) is { ScoresCount: > 0, IsOnlyOwn: false }
            ? _rewardsList.ElementAtOrDefault(place - 1)
            : null;

    public Dictionary<string, int>? GetBestOwnReward() => GetRewardFor(OwnPlace);

    public Dictionary<string, int>? GetBestRewardFor(string? userId) =>
        GetRewardFor(_leaderboardManager.GetOtherPlayerRankPosition(WeeklyCategory, userId));

    /// <summary>Returns the analytics data for the player's prize.</summary>
    public (string Category, string Family, string Item) GetWeeklyEventCurFlowData()
    {
        string item = GetBestOwnReward() is null
            ? CurrencyFlow.GameEvents.ConsolationPrize
            : LeaderboardFilterTypes.CategoryToAnalyticsItem(WeeklyCategory, OwnPlace);
        return (CurrencyFlow.GameEvents.Name, CurrencyFlow.GameEvents.WeeklyLeaderboard, item);
    }

    private void Apply(BCRank rank, Dictionary<string, int> reward)
    {
        while (_rewardsList.Count < (rank.RankAbs > 0 ? rank.RankAbs : rank.RankUpTo))
            _rewardsList.Add(null);

        if (rank.RankAbs > 0)
        {
            _rewardsList[rank.RankAbs - 1] = reward;
            return;
        }

        for (int i = 0; i < rank.RankUpTo; i++)
            _rewardsList[i] ??= reward;
    }
}
