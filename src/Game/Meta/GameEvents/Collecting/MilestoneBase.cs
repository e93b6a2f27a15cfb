using System.Globalization;
using FBConfig;
using Tilewind.App.Rewards;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>The base of collection and sweepstakes milestones. It parses the goal and the reward once.</summary>
public abstract class MilestoneBase : IGameEventMilestone
{
    /// <summary>The <see cref="RewardUid"/> of a reward with several entries.</summary>
    public const string GiftBoxKey = "giftbox";

    private readonly Dictionary<string, int>? _giftBoxContent;

    /// <param name="previousGoalName">The name that a goal text without one carries on.</param>
    /// <exception cref="FormatException">The goal text does not end in a decimal integer.</exception>
    protected MilestoneBase(string eventUid, DailyMilestoneConfig config, int startScore, string previousGoalName)
    {
        EventUid = eventUid;
        StartScore = startScore;
        (GoalName, Goal) = (config.Goal ?? "").Split('=') switch
        {
            [var name, var amount, ..] => (name.ToLowerInvariant(), int.Parse(amount, CultureInfo.InvariantCulture)),
            var parts => (previousGoalName, int.Parse(parts[0], CultureInfo.InvariantCulture)),
        };

        Dictionary<string, int> reward = RewardsUtility.RewardStringToDict(config.Reward) ?? [];
        if (reward.Count > 1)
            (RewardUid, RewardNumber, _giftBoxContent) = (GiftBoxKey, 1, reward);
        else if (reward.Count == 1)
            (RewardUid, RewardNumber) = reward.First();
    }

    public string EventUid { get; }

    public string? RewardUid { get; }

    public int RewardNumber { get; }

    public abstract string ScoreSpriteName { get; }

    public string? RewardSpriteName =>
        RewardUid is WalletCurrencies.RegularCurrency or InventoryItems.InfLife ? "heap_" + RewardUid : RewardUid;

    public int StartScore { get; }

    public int Goal { get; }

    public string GoalName { get; }

    public Dictionary<string, int>? GiftBoxContent =>
        _giftBoxContent is null ? null : RewardsUtility.FilterRewards(_giftBoxContent);

    public int GetGoal() => Goal;

    public abstract int GetRelativeScore(int totalScore);

    public bool IsGiftBoxReward() => RewardUid == GiftBoxKey;

    public abstract MilestoneTarget GetMilestoneTarget();
}
