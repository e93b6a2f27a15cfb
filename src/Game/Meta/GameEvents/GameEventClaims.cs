using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Rewards;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.GameEvents;

/// <summary>Pays an event's reward, then leads through the reward modal, the flight, a dialog and the victory page.</summary>
internal sealed class GameEventClaims(GameEventManager manager, GameEventModals modals, IContext context)
{
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();

    public void Claim(GameEventBase gameEvent)
    {
        GameEventRewardLocParams texts = gameEvent.GetCurrentRewardLocalizationParams();
        if (Pay(gameEvent) is { } reward)
            ShowReward(gameEvent, reward, texts);
        else
            Send<OnClaimDone>(gameEvent);
    }

    /// <summary>Claims a result that nobody has looked at, so that the next period can launch.</summary>
    /// <remarks>The counters show the reward without a modal.</remarks>
    public void Settle(CompetitionGameEvent competition)
    {
        if (Pay(competition) is not null)
            _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.GameEvent);

        competition.TryProcessState();
    }

    /// <summary>Books the due reward, and returns it; null if there is none.</summary>
    private Dictionary<string, int>? Pay(GameEventBase gameEvent)
    {
        Dictionary<string, int>? reward = gameEvent.ClaimReward();
        bool pays = reward is not null && RewardsUtility.IsRewardValid(reward);

        // Asked first, because an event that repeats at once starts its next period when it expires.
        GameEventCurrencyFlowData flow = pays ? gameEvent.GetCurrencyFlowAnalyticsData() : default;
        if (!gameEvent.ShouldShowHudIcon)
            manager.RaiseExpired(gameEvent);

        if (!pays)
            return null;

        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.GameEvent)
            .SetAnalyticsData(flow.Category ?? "", flow.Family ?? "", flow.Item ?? "")
            .Earn(reward!));
        Send<GameEventRewardCollected>(gameEvent);
        return reward;
    }

    private void ShowReward(GameEventBase gameEvent, Dictionary<string, int> reward, GameEventRewardLocParams texts)
    {
        bool hasFlown = false;

        // After the reward for the qualification the event goes on. By the end of the flight, another period may run.
        bool isRunning = gameEvent.Status == GameEventStatus.Active;
        var modal = _modalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal);
        modal?.SetupInitialParams(reward, texts.HeaderLocKey, Fly, texts.LocParams ?? []);
        modal?.ShowModal(ShowMode.Delayed);

        void Fly(ISet<string> skippedCurrencies)
        {
            if (hasFlown)
                return;

            hasFlown = true;
            _uiWalletManager.VisualizeAllTransactionsWithTag(
                TransactionTag.GameEvent, skippedCurrencies, () => Talk(gameEvent, isRunning));
        }
    }

    private void Talk(GameEventBase gameEvent, bool isRunning)
    {
        if (gameEvent.GetCurrentRewardFollowingNarrativeId() is { Length: > 0 } dialogUid)
            modals.ShowDialog(gameEvent, dialogUid, ShowMode.Delayed, () => ShowGameEventAfterReward(gameEvent, isRunning));
        else
            ShowGameEventAfterReward(gameEvent, isRunning);
    }

    private void ShowGameEventAfterReward(GameEventBase gameEvent, bool isRunning)
    {
        if (gameEvent.IsWon())
        {
            if (gameEvent.ShowVictoryModal)
                _modalsBuilder.ShowTutorial(new GameEventVictoryModel(gameEvent), ShowMode.Delayed, () => Reveal(gameEvent));
            else
                Reveal(gameEvent);
        }
        else if (isRunning && manager.IsOnMap && gameEvent is CompetitionGameEvent competition and not SideMapGameEvent)
        {
            modals.Competitions.AutoShow(competition, ShowMode.Delayed);
        }
        else
        {
            Finish(gameEvent);
        }
    }

    /// <summary>Announces the passport's reveal. Nothing has to play it, so the claim does not wait for it.</summary>
    private void Reveal(GameEventBase gameEvent)
    {
        var message = _eventDispatcher.GetMessage<GameEventPassportHudRevealAnimationTriggerEvent>();
        message.Set(gameEvent.Uid, static () => { });
        _eventDispatcher.TriggerEvent(message);
        Finish(gameEvent);
    }

    private void Finish(GameEventBase gameEvent)
    {
        if (gameEvent is not CompetitionGameEvent)
            return;

        manager.ProcessEventStates();
        Send<OnClaimDone>(gameEvent);
    }

    private void Send<TMessage>(GameEventBase gameEvent)
        where TMessage : Message<GameEventBase>, new()
    {
        var message = _eventDispatcher.GetMessage<TMessage>();
        message.Set(gameEvent);
        _eventDispatcher.TriggerEvent(message);
    }
}
