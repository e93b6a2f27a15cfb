/*
 * Picks the modal for an event by the event's class. A collection event has one modal for both
 * introduction and progress. A sweepstakes event has an event modal, a milestone modal, and a
 * reward modal that leads on to the milestones. Where Setup returns a task, it is awaited before
 * ShowModal, so the modal does not open before it is set up. All but the reward modal and the
 * offline notice report back through OnClosed.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.Collecting.Modal;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.GameEvents.Sweepstakes.EventModal;
using Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;
using Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>Opens the modals of collection and sweepstakes events. One that is closed to play leads to the next level.</summary>
internal sealed class MilestoneEventModals(GameEventManager manager, IContext context)
{
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>Introduces an event.</summary>
    public void AutoShow(GameEventBase gameEvent)
    {
        GameEventModals.LogAutoPopup(gameEvent);
        // A sweepstakes event is introduced by its event modal, without a connection check. Show
        // would open its milestones instead.
        if (gameEvent is SweepstakesGameEvent sweepstakes)
            ShowSweepstakesAsync(sweepstakes, ShowMode.Delayed).Forget();
        else
            Show(gameEvent, ShowMode.Delayed);
    }

    /// <summary>Shows the player's progress in an event.</summary>
    public void Show(GameEventBase gameEvent, ShowMode showMode)
    {
        // An event of neither class opens nothing.
        if (gameEvent is SweepstakesGameEvent sweepstakes)
        {
            AfterConnectionCheck(() => ShowMilestonesAsync(sweepstakes, showMode).Forget());
        }
        else if (gameEvent is CollectionGameEvent collection)
        {
            var modal = _modalsBuilder.CreateModalView<DailyCollectGameEventModalController>(ModalsType.DailyCollectInfo)!;
            modal.Setup(collection, OnClosed);
            modal.ShowModal(showMode);
        }
    }

    public async Task ShowSweepstakesAsync(SweepstakesGameEvent gameEvent, ShowMode showMode)
    {
        var modal = _modalsBuilder.CreateModalView<SweepstakesGameEventModalController>(ModalsType.SweepstakesEventModal)!;
        await modal.Setup(gameEvent, OnClosed);
        modal.ShowModal(showMode);
    }

    /// <summary>Closes all modals, celebrates the milestone that was reached last, and then shows the milestone modal.</summary>
    public void ShowSweepstakesReward(SweepstakesGameEvent gameEvent, Transform rewardItem, Action? onHide)
    {
        // Has to come before the connection check, or it would also close the offline notice.
        context.Resolve<IModalsManager>().HideAllModals();
        AfterConnectionCheck(() => ShowRewardAsync(gameEvent, rewardItem, onHide).Forget());
    }

    private async Task ShowRewardAsync(SweepstakesGameEvent gameEvent, Transform rewardItem, Action? onHide)
    {
        // Counted once, after any notice is closed and before the icon loads, so picture and
        // number agree: with 3 milestones reached, both the icon and the modal get 3.
        int number = gameEvent.CountReachedMilestones();
        Sprite? icon = await context.Resolve<IGameEventResourceManager>().LoadMilestoneIconAsync(gameEvent, number);
        var modal =
            _modalsBuilder.CreateModalView<SweepstakesMilestoneRewardController>(ModalsType.SweepstakesMilestoneRewardModal)!;
        modal.Setup(rewardItem, number, icon, () =>
        {
            // The caller's action runs before the milestone modal is requested, so what it changes
            // is already in place by then.
            onHide?.Invoke();
            ShowMilestonesAsync(gameEvent, ShowMode.Delayed).Forget();
        });
        modal.ShowModal();
    }

    private async Task ShowMilestonesAsync(SweepstakesGameEvent gameEvent, ShowMode showMode)
    {
        var modal = _modalsBuilder.CreateModalView<SweepstakesMilestoneModalController>(ModalsType.SweepstakesMilestoneModal)!;
        await modal.Setup(
            manager.SweepStakesGameEventConfig, manager.SweepstakesVideoConfigs, gameEvent, bannerIndex: 0, OnClosed);
        modal.ShowModal(showMode);
    }

    /// <summary>Calls <paramref name="next"/> at once or, offline, after a notice that tickets are not being reported.</summary>
    private void AfterConnectionCheck(Action next)
    {
        if (ConnectivityStatusManager.ConnectivityReachable)
        {
            next();
            return;
        }

        // Only a null id falls back to the general text. An empty one is looked up as it is.
        string textId = manager.SweepStakesGameEventConfig.NoConnectionMessageId ?? "OFFLINE_CONNECTION_PROBLEM";
        var notice = _modalsBuilder.CreateModalView<NoConnectionModalController>(ModalsType.NoConnectionModal)!;
        notice.SetupWithOkButton(title: "", context.Resolve<ILocalizationManager>().getLocalizedText(textId), _ => next());
        notice.ShowModal();
    }

    private void OnClosed(bool wantsToPlay)
    {
        // Closing without the wish to play does nothing further.
        if (wantsToPlay)
            manager.GoToNextGameEventLevel();
    }
}
