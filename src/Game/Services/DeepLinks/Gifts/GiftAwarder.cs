/*
 * Turns a dictionary of reward uids and amounts into booked rewards, side effects and a claim
 * modal. Award first strips what can't be received now, then splits the rest: event scores get a
 * visual-only transaction, and everything else gets a real one. After that, keys with effects of
 * their own go to the event, leaderboard, basket or disco ball managers, and the modal opens last.
 * The tag ties these steps together, because the modal's callback uses it to find the transactions
 * to visualize.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Rewards;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>Books a gift, applies the reward keys that have effects of their own, and opens the claim modal.</summary>
internal sealed class GiftAwarder(IContext context)
{
    /// <summary>The rest of such a key is the uid of a basket.</summary>
    private const string VipBasketActivationPrefix = "vip_basket_activation_";

    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();
    private readonly WeeklyLeaderboardManager _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
    private readonly IAPBasketManager _basketManager = context.Resolve<IAPBasketManager>();
    private readonly SdbManager _sdbManager = context.Resolve<SdbManager>();
    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>Removes the scores and trophies that no running event would take.</summary>
    public void Filter(Dictionary<string, int> gifts)
    {
        // The array completes the comparison before the first removal, so the dictionary isn't
        // changed while its keys are still being read.
        foreach (string uid in gifts.Keys.Except(RewardsUtility.FilterRewards(gifts)!.Keys).ToArray())
            gifts.Remove(uid);

        // Weekly trophies depend on the leaderboard's own active time, so they are checked apart
        // from the other rewards.
        if (!_weeklyLeaderboardManager.ActiveTimeNow)
            gifts.Remove(InventoryItems.WeeklyTournament);
    }

    /// <summary>
    /// Changes the caller's dictionary, since filtered keys are removed from it. The tag should be
    /// the one under which the caller expects these transactions to be found.
    /// </summary>
    public void Award(Dictionary<string, int> gifts, GiftModalOptions options, string tag, GiftAnalyticsData analytics)
    {
        // Must come first, because the transactions, the special keys and the modal all read what
        // is left here.
        Filter(gifts);
        // Switches are left out of the transactions and the modal, but stay in the full dictionary
        // for the loop over special keys below.
        Dictionary<string, int> shown = gifts.Where(static gift => !IsSwitch(gift.Key)).ToDictionary();
        // True groups the keys that count as event score. For 50 coins and 10 event score, the
        // coins fall under false and the score under true.
        ILookup<bool, KeyValuePair<string, int>> byScore = shown.ToLookup(static gift => FindScoredEvents(gift.Key) is not null);
        // A lookup returns an empty sequence for a missing group, so a gift of scores alone still
        // makes this transaction, with nothing earned.
        _walletManager.TransactionController.MakeTransaction(Earning(byScore[false]));

        // The inventory would pass these scores on to an event too, so that they counted twice.
        if (byScore.Contains(true))
            _walletManager.TransactionController.MakeOnlyVisualTransaction(Earning(byScore[true]));

        // Runs over all the filtered gifts, not just the shown ones, so that switches take effect
        // too.
        foreach ((string uid, int amount) in gifts)
            ApplySpecialKey(uid, amount);

        // Comes before the early return, so a gift made up of switches alone still reports that it
        // was rewarded.
        options.Rewarded?.Invoke();
        if (shown.Count == 0)
            return;

        // The tag is captured here, so the visualization covers the real and the visual-only
        // transactions alike.
        _modalsBuilder.CreateModalView<ClaimGiftModalController>(ModalsType.ClaimGift)!.Show(
            new ClaimGiftShowing(shown, options, skipped => _uiWalletManager.VisualizeAllTransactionsWithTag(tag, skipped)));

        Transaction Earning(IEnumerable<KeyValuePair<string, int>> amounts) => new Transaction()
            .Earn(amounts.ToDictionary())
            .AddTag(tag)
            .SetAnalyticsData(analytics.Category, analytics.Family, analytics.Item);
    }

    /// <summary>Whether the key turns something on, and so has nothing to show.</summary>
    private static bool IsSwitch(string uid) => uid == InventoryItems.AdminSuperDiscoBall || IsBasket(uid);

    /// <summary>
    /// Ordinal comparison keeps the match exact and independent of the device's culture.
    /// </summary>
    private static bool IsBasket(string uid) => uid.StartsWith(VipBasketActivationPrefix, StringComparison.Ordinal);

    /// <summary>Returns the test for the events that may receive this key as score, or null for any other key.</summary>
    private static Predicate<GameEventBase>? FindScoredEvents(string uid) => uid switch
    {
        InventoryItems.GameEventScore or InventoryItems.CollectionGameEventScore => static _ => true,
        InventoryItems.SideMapEventScore => static found => found.GameplayType == GameEventGameplayType.SideMap,
        InventoryItems.EndOfContentEventScore => static found => found.GameplayType == GameEventGameplayType.EndOfContent,
        _ => null,
    };

    /// <summary>
    /// Does nothing for a plain reward, which the transaction has already covered. The amount
    /// matters for scores and trophies only; a basket or disco ball key acts once, whatever its
    /// amount.
    /// </summary>
    private void ApplySpecialKey(string uid, int amount)
    {
        // The score is submitted only if some trophies were really added. For baskets the prefix
        // is cut off, so "vip_basket_activation_abc" activates "abc".
        if (FindScoredEvents(uid) is { } accepts)
            AddEventScore(accepts, amount);
        else if (uid == InventoryItems.WeeklyTournament && _weeklyLeaderboardManager.TryAddWeeklyTrophy(amount) > 0)
            _weeklyLeaderboardManager.TrySubmitToWeeklyLeaderboard();
        else if (IsBasket(uid))
            _basketManager.ActivateBasketFromBackend(uid[VipBasketActivationPrefix.Length..]);
        else if (uid == InventoryItems.AdminSuperDiscoBall)
            FillWinStreak();
    }

    /// <summary>
    /// Gives the whole amount to one event, the active one of highest priority that accepts the
    /// key. It is never split among several.
    /// </summary>
    private void AddEventScore(Predicate<GameEventBase> accepts, int amount)
    {
        GameEventBase? receiver =
            _gameEventManager.GetHighestPriorityEvent(found => found.Status == GameEventStatus.Active && accepts(found));
        // Without a matching event there is no receiver, and no score is added.
        receiver?.AddScore(amount, append: false);
        if (receiver is CompetitionGameEvent { SpecialType: SpecialCompetitionEventType.Casual } competition)
            competition.Leaderboard.SubmitCurrentScore();
    }

    /// <summary>
    /// Needs a loaded player. With a total of 5 wins, the count is increased with 4 and 5 as
    /// arguments, then the state is switched on and validated against 5. Marking the player dirty
    /// comes last, after all these changes.
    /// </summary>
    private void FillWinStreak()
    {
        int total = _sdbManager.TotalWinsCount;
        SdbStateProxy streak = _playerManager.Player!.SdbStateProxy;
        streak.IncreaseCurrentWinCount(total - 1, total);
        _accountManager.SetSdbState(true);
        streak.ValidateState(total);
        _playerManager.MarkDirty(force: false);
    }
}
