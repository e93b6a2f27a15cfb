/*
 * Decides whether a royale event may open a modal, and which one: the intro for a player who has
 * not joined, the main modal for one who has. Requests by the player come through Show, while
 * automatic ones ask ShouldAutoShow first and then call one of the two TryAutoShow methods, which
 * check again and log the showing. PayShare stands apart: it moves a claimed share into the wallet
 * and then queues the modals that present it. What has been introduced or shown by itself is
 * remembered only in memory.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Meta.Royale.Round;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Royale;

/// <summary>Opens the modals of royale events, and pays the share that they present.</summary>
internal sealed class RoyaleModals(IRoyaleEventManager royales, IContext context)
{
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();

    /// <summary>The contests whose intro has opened by itself since the game started.</summary>
    private readonly HashSet<(string Uid, DateTime Start, int Instance)> _introduced = [];

    /// <summary>
    /// Filled only by automatic showings; a modal opened through Show leaves no entry here.
    /// </summary>
    public HashSet<RoyaleEvent> LastShownEvents { get; } = [];

    /// <summary>
    /// Returns false only for a joined event, when the round can't be shown or the modal has no
    /// view.
    /// </summary>
    public bool Show(RoyaleEvent royale)
    {
        if (royale.Joined)
            return CanShowRound(royale) && ShowMainModal(royale, EventAutoshowCondition.Normal, ShowMode.Delayed, null);

        ShowIntro(royale);
        return true;
    }

    /// <summary>
    /// Only looks the contest up in the introduced set. TryAutoShowIntro is what adds it, so asking
    /// repeatedly does not use up the intro.
    /// </summary>
    public bool ShouldAutoShow(RoyaleEvent royale, EventAutoshowCondition condition) =>
        condition == EventAutoshowCondition.NonJoined
            ? royale is { ShouldShowIcon: true, Joined: false, IsInCooldown: false }
                && !_introduced.Contains(ContestOf(royale))
            : royale.ShouldBeAutoShown(condition) && CanShowRound(royale);

    public bool TryAutoShowIntro(RoyaleEvent royale, Action? closeAction)
    {
        // Add both tests and records: it returns false when the contest is already in the set, so
        // a second call shows nothing and leaves closeAction uncalled.
        if (!_introduced.Add(ContestOf(royale)))
            return false;

        NoteAutoShow(royale);
        ShowIntro(royale);
        // Runs as soon as the intro is requested, not when it closes. The main modal is handed its
        // closeAction instead.
        closeAction?.Invoke();
        return true;
    }

    public bool TryAutoShowMainModal(RoyaleEvent royale, EventAutoshowCondition condition, Action? closeAction)
    {
        if (!CanShowRound(royale))
            return false;

        if (!royale.Joined)
        {
            QzvDebug.LogError(LogCat.General, "Trying to autoshow the event which is not joined, this is not supposed to happen");
            return false;
        }

        NoteAutoShow(royale);
        return ShowMainModal(royale, condition, ShowMode.Immediate, closeAction);
    }

    /// <summary>The round has ended in the same frame, so its end and the coins are saved together.</summary>
    public void PayShare(RoyaleEvent royale)
    {
        // Without a valid share the method ends here, so neither the wallet nor the modals are
        // touched.
        if (royale.ClaimReward() is not { } share || !RewardsUtility.IsRewardValid(share))
            return;

        (string category, string family, string item) = royale.GetCurrencyFlowAnalyticsData();
        _walletManager.TransactionController.MakeTransaction(
            new Transaction().AddTag(TransactionTag.GameEvent).SetAnalyticsData(category, family, item).Earn(share));
        // Has to follow the transaction, so that the forced save already contains the coins.
        _playerManager.MarkDirty(force: true);

        var reward = new CurrenciesRewardViewModel { RewardDict = share, SubtitleText = "ENDLESS_TREASURE_REWARD_SUBTITLE" };
        // The steps are chained by callbacks: the win modal comes first, then the reward, and
        // EnterLevelFlow last. The coins are already in the wallet by then, so these steps only
        // present them.
        _modalsBuilder.ShowTutorial(new RoyaleEventWinModel(royale), ShowMode.Delayed, () => _modalsBuilder.ShowReward(
            reward, _uiWalletManager, TransactionTag.GameEvent, ShowMode.Delayed, royales.EnterLevelFlow));
    }

    /// <summary>A won round can be collected offline too.</summary>
    private static bool CanShowRound(RoyaleEvent royale) => ConnectivityStatusManager.ConnectivityReachable || royale.RoundWon;

    /// <summary>
    /// The start and the instance are part of the key, so a later instance of the same event gets
    /// an intro of its own.
    /// </summary>
    private static (string Uid, DateTime Start, int Instance) ContestOf(RoyaleEvent royale) =>
        (royale.Uid, royale.GetStartTimestamp(), royale.InstanceIndex);

    private void NoteAutoShow(RoyaleEvent royale)
    {
        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.GameEvent, royale.Uid, notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(
            DauInteractions.TapOnAutoPopups.GameEventClick, DauInteractions.TapOnAutoPopups.GameEventClose);
        LastShownEvents.Add(royale);
    }

    private void ShowIntro(RoyaleEvent royale) => _modalsBuilder.ShowInfo(new RoyaleEventIntroModel(royale), ShowMode.Delayed);

    private bool ShowMainModal(RoyaleEvent royale, EventAutoshowCondition condition, ShowMode showMode, Action? closeAction)
    {
        if (_modalsBuilder.CreateModalView<RoyaleEventMainModalController>(ModalsType.RoyaleEventMainModal) is not { } modal)
            return false;

        // Comes before Setup, so that the modal is set up with an event whose expiry has just been
        // checked.
        royale.CheckForTimeExpiration();
        modal.Setup(condition, royale, closeAction);
        modal.ShowModal(showMode);
        return true;
    }
}
