using Tilewind.App.Audio;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>The base of the modals that present a collection or a sweepstakes, and may lead on to the next level.</summary>
/// <remarks>When the modal has hidden, the opener's callback runs once and the event counts as seen.</remarks>
public abstract class MilestoneEventModalController<TViewPresenter, TEvent> : EventBaseModalsController<TViewPresenter>
    where TViewPresenter : class, IViewPresenter
    where TEvent : CollectionGameEvent
{
    private Action<bool>? _closeCallback;
    private bool _okayButtonClicked;

    /// <summary>Null while the modal is closed.</summary>
    protected TEvent? GameEvent { get; private set; }

    protected override string EventName => GameEvent?.NameText ?? "";

    protected override DateTime? RunningPeriod => GameEvent?.RunningPeriod;

    public override void DisposeContext()
    {
        base.DisposeContext();
        if (View is not null)
            Unsubscribe(View);

        _closeCallback = null;
    }

    /// <param name="closeCallback">Receives whether the player wants to play.</param>
    protected void SetEvent(TEvent gameEvent, Action<bool>? closeCallback) =>
        (GameEvent, EventUid, _closeCallback) = (gameEvent, gameEvent.Uid, closeCallback);

    protected void CloseToPlay()
    {
        _okayButtonClicked = true;
        Hide();
    }

    protected abstract void Subscribe(TViewPresenter view);

    protected abstract void Unsubscribe(TViewPresenter view);

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("GameEventModalOpenning");

    protected override void OnShow()
    {
        base.OnShow();
        _okayButtonClicked = false;
        Unsubscribe(View!);
        Subscribe(View!);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (View is not null)
            Unsubscribe(View);
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        bool isSeen = !HasNextPeriodBegun;
        (Action<bool>? callback, bool wantsToPlay, TEvent? gameEvent) = (_closeCallback, _okayButtonClicked, GameEvent);
        (_closeCallback, _okayButtonClicked, GameEvent) = (null, false, null);
        callback?.Invoke(wantsToPlay);

        // The event may have ended while the modal was open.
        if (isSeen && gameEvent is { Status: not GameEventStatus.Missing })
            gameEvent.MarkClean();
    }
}
