/*
 * Connects a countdown text to the time left of one event. Refresh chooses the event and gives the
 * clock a callback that asks it for the remaining time. The first Refresh may trigger LazyInit,
 * which resolves the services and itself calls Refresh with null, so the fields must be set before
 * that call.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Widgets.Progress;

/// <summary>Feeds the <see cref="ClockCountdownText"/> on the same object with the time left of a timed event.</summary>
public sealed class ClockCountdownTextInitializer : ContextedUiBehaviour
{
    private ClockCountdownText? _clock;
    private ILocalizationManager? _localization;
    private IGameEventManager? _gameEventManager;
    private IScreensBuilder? _screensBuilder;

    /// <param name="gameEvent">Null picks the event with the highest priority; without one the finished text shows.</param>
    public void Refresh(GameEventBase? gameEvent)
    {
        if (_clock is null)
            LazyInit();

        // The services may still be missing after LazyInit; the request is then dropped, and
        // initialisation later shows the event picked by priority.
        if (_clock is null || _localization is null)
            return;

        // A running event that fits this screen wins over any finished one, whatever their
        // priorities.
        gameEvent ??= _gameEventManager?.GetHighestPriorityEvent(IsRunningHere)
            ?? _gameEventManager?.GetHighestPriorityEvent(IsOver);
        // The callback keeps the event chosen now, so a change of priority, status or screen needs
        // another Refresh. Without an event it reports zero.
        _clock.Init(_localization, argument => gameEvent?.GetTimeLeft(argument) ?? TimeSpan.Zero);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _clock = SceneObject.Get<ClockCountdownText>() ?? throw new InvalidOperationException($"'{Name}' has no countdown");
        _localization = context.Resolve<ILocalizationManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        Refresh(null);
    }

    private bool IsRunningHere(GameEventBase gameEvent) => gameEvent.Status == GameEventStatus.Active && CanShowHere(gameEvent);

    /// <summary>
    /// Most finished states count on every screen, but a failed event whose reward was collected
    /// counts only where it can be shown.
    /// </summary>
    private bool IsOver(GameEventBase gameEvent) => gameEvent.Status switch
    {
        GameEventStatus.Accomplished => true,
        GameEventStatus.AccomplishedZazevovozizViewed => true,
        GameEventStatus.AccomplishmentRewardCollected => true,
        GameEventStatus.Failed => true,
        GameEventStatus.FailureRewardCollected => CanShowHere(gameEvent),
        _ => false,
    };

    private bool CanShowHere(GameEventBase gameEvent) => gameEvent.CanShowInScreen(_screensBuilder!.CurrentScreenType);
}
