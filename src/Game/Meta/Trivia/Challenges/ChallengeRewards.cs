/*
 * Looks up the reward for a number of won rounds in a config table, books it in the wallet and
 * announces it in a modal. Setup must supply the table first, as every lookup fails until then.
 * ClaimRewards reads and checks the row, makes the transaction, and then shows the reward or only
 * returns it, so that the caller can pass it to ShowChallengeRewards later. Showing a reward does
 * not book it.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Pays and shows the reward of the round that a challenge has reached.</summary>
public sealed class ChallengeRewards(IContext context)
{
    private const string ChallengeRewardsUidPrefix = "uid";

    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private IDictionary<string, ChallengeTriviaRewardsConfig>? _rows;

    public void Setup(IDictionary<string, ChallengeTriviaRewardsConfig>? rows) => _rows = rows;

    /// <summary>Reads the reward after a number of won rounds, whose row is named after the next question.</summary>
    public bool TryGetChallengeRewardsByQuestionNumber(int roundNumber, out Dictionary<string, int> rewards)
    {
        rewards = [];
        // The row is one ahead of the won rounds: 3 won rounds read the row "uid4".
        if (_rows is null || !_rows.TryGetValue($"{ChallengeRewardsUidPrefix}{roundNumber + 1}", out var row))
            return false;

        for (int i = 0; i < row.RewardsLength; i++)
        {
            // Entries of the same currency add up, so 50 and 20 of one give 70. An entry without a
            // key is logged and skipped, so the method can return true with an empty dictionary.
            if (row.Rewards(i) is { Key: { } currency } entry)
                rewards[currency] = rewards.GetValueOrDefault(currency) + entry.Value;
            else
                LogError($"Reward at index {i} is null for challenge trivia question number {row.Question}");
        }

        return true;
    }

    /// <summary>Books the reward of a round and returns it; null if the round has none.</summary>
    public Dictionary<string, int>? ClaimRewards(string challengeId, int roundNumber, bool show, ShowMode showMode)
    {
        if (!TryGetChallengeRewardsByQuestionNumber(roundNumber, out Dictionary<string, int> rewards))
        {
            LogError($"Reward for round number {roundNumber} is missing in config");
            return null;
        }

        if (!RewardsUtility.IsRewardValid(rewards))
        {
            // An empty result is not logged here, because either the row lists nothing or its
            // unusable entries were already logged while reading.
            if (rewards.Count > 0)
                LogError($"Reward for round number {roundNumber} is invalid: {RewardsUtility.RewardDictToString(rewards)}");

            return null;
        }

        // The invariant culture keeps the round's text independent of the device's language
        // settings.
        string family = CurrencyFlow.ChallengeTrivia.GetFromRound(roundNumber.ToString(CultureInfo.InvariantCulture));
        // No record of paid rounds is kept here, so each call that gets this far makes another
        // transaction, and the caller must see to it that a round is claimed once. Booking comes
        // before showing, so the payment does not wait for the modal.
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .Earn(rewards)
            .SetAnalyticsData(CurrencyFlow.ChallengeTrivia.Name, family, challengeId)
            .AddTag(TransactionTag.ChallengeTrivia));
        if (show)
            ShowChallengeRewards(rewards, showMode);

        return rewards;
    }

    /// <summary>Announces booked rewards, and flies them to the counters afterwards.</summary>
    public void ShowChallengeRewards(Dictionary<string, int> rewards, ShowMode showMode)
    {
        var announcement = new CurrenciesRewardViewModel
        {
            RewardDict = rewards,
            TitleText = "ANNOUNCEMENT_REWARD_TITLE",
            SubtitleText = "ANNOUNCEMENT_REWARD_SUBTITLE",
            SubtitleTextActiveState = true,
        };
        _modalsBuilder.ShowReward(announcement, _uiWalletManager, TransactionTag.ChallengeTrivia, showMode);
    }

    private static void LogError(string message) => QzvDebug.LogError(LogCat.Config, message);
}
