/*
 * Rolls a chance for a message and, on a hit, pays coins through the wallet while the player's
 * stored list of reward times has room. TryToGiveReward can also be called directly, which skips
 * the roll but not the cap.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Player;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Now and then pays a few coins for a chat message, up to five times in any 24 hours.</summary>
public sealed class ActivityRewardsManager(IContext context)
{
    private const int DailyCap = 5;
    private const int CapLengthInSeconds = 86400;

    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly TimeManager _timeManager = context.Resolve<TimeManager>();
    private readonly TeamWallet _wallet = new(context);
    private readonly Random _random = new(RandomSeeds.Next());

    public void TryRewardRegularMessage() => TryReward(chance: 0.03, minCoins: 10, maxCoins: 30, "regular");

    public void TryRewardAttachmentMessage() => TryReward(chance: 0.05, minCoins: 40, maxCoins: 90, "attachment");

    /// <summary>Returns false when the cap is reached.</summary>
    public bool TryToGiveReward(int coins, string analyticsItem)
    {
        double now = _timeManager.CurrentTimeStamp();
        List<double> rewardTimes = _playerManager.Player!.PlayerDO.LastRewardedMessageTimestamps ??= [];
        // The window slides instead of resetting at midnight. With five rewards, the oldest at
        // 1000, the next is possible once the time is past 87400.
        rewardTimes.RemoveAll(time => time + CapLengthInSeconds < now);
        if (rewardTimes.Count >= DailyCap)
            return false;

        rewardTimes.Add(now);
        _wallet.EarnCoins(coins, "activity_reward", analyticsItem);
        return true;
    }

    private void TryReward(double chance, int minCoins, int maxCoins, string analyticsItem)
    {
        // The upper bound of Next is exclusive, hence the + 1: 10 to 30 includes 30. A hit at the
        // cap pays nothing.
        if (_random.NextDouble() <= chance)
            TryToGiveReward(_random.Next(minCoins, maxCoins + 1), analyticsItem);
    }
}
