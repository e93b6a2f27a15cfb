using Tilewind.App.Logging;

namespace Tilewind.Meta.GameEvents.Collecting.Modal;

/// <summary>The modal that says what a collection event wants next, and what that brings.</summary>
public sealed class DailyCollectGameEventModalController
    : MilestoneEventModalController<IDailyCollectGameEventViewPresenter, CollectionGameEvent>
{
    /// <param name="closeCallback">Receives whether the play button closed the modal.</param>
    public void Setup(CollectionGameEvent gameEvent, Action<bool>? closeCallback)
    {
        SetEvent(gameEvent, closeCallback);
        if (DailyCollectGameEventViewModel.Create(gameEvent) is { } viewModel)
            DoWhenReady(() => View!.Refresh(viewModel));
        else
            QzvDebug.LogError(LogCat.Collection, $"GameEvent {gameEvent.Uid} has no milestones");
    }

    protected override void Subscribe(IDailyCollectGameEventViewPresenter view) => view.OkButtonPressedEvent += CloseToPlay;

    protected override void Unsubscribe(IDailyCollectGameEventViewPresenter view) => view.OkButtonPressedEvent -= CloseToPlay;
}
