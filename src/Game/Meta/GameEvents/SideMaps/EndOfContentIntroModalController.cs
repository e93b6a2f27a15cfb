/*
 * Runs the intro modal of a side map event and takes the player to the right screen from it. Setup
 * hands over the event before the modal shows, because OnShow fills the view from it. The play
 * button hides the modal, then picks a destination by the event's kind and status: the next event
 * level, the episode screen, or the event's own map, with a tutorial first if one is due.
 * OnPostHide marks the event as seen, whichever way the modal was closed.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>Introduces a side map and leads to it.</summary>
public sealed class EndOfContentIntroModalController : EventBaseModalsController<IEventIntroModalViewPresenter>
{
    private IModalsBuilder _modalsBuilder = null!;
    private IGameEventManager _gameEventManager = null!;
    private GameEventBase? _gameEvent;

    protected override string EventName => _gameEvent?.NameText ?? "";

    /// <summary>The rounds after the last level go on from week to week.</summary>
    protected override DateTime? RunningPeriod => _gameEvent is EndOfContentGameEvent ? null : _gameEvent?.RunningPeriod;

    /// <summary>
    /// Both fields have to name the same event: the base works with EventUid, the rest of this
    /// class with the event itself.
    /// </summary>
    public void Setup(GameEventBase gameEvent)
    {
        _gameEvent = gameEvent;
        EventUid = gameEvent.Uid;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _gameEventManager = context.Resolve<IGameEventManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.PlayButtonPressedEvent += OnPlayButtonPressed;
        if (_gameEvent is not null)
            View.Refresh(_gameEvent);
    }

    protected override void OnHide()
    {
        View?.PlayButtonPressedEvent -= OnPlayButtonPressed;
        base.OnHide();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        // Once the next period has begun, the event is left unmarked, so that this intro does not
        // count for a period it never showed.
        if (HasNextPeriodBegun)
            return;

        // The event may have ended while the modal was open.
        if (_gameEvent is { Status: not GameEventStatus.Missing })
            _gameEvent.MarkClean();

        (_gameEvent as CompetitionGameEvent)?.MarkIntroDone();
    }

    private void OnPlayButtonPressed(Transform anchor)
    {
        Hide();
        // Has to be tested before the side map case, whose pattern would send an ended event to
        // the episode screen without its result.
        if (_gameEvent is EndOfContentGameEvent { Status: not GameEventStatus.Active })
        {
            // The week has ended behind the intro. Its result comes first.
            _gameEventManager.GoToNextGameEventLevel();
        }
        else if (_gameEvent is not SideMapGameEvent { IsEnded: false, Status: not GameEventStatus.Missing } sideMap)
        {
            // Reached for an event that is ended, missing or no side map, so there is no map to
            // open.
            GoTo(ScreenType.EpisodeScreen, "EventIntroPlay");
        }
        else if (sideMap.ShouldAutoShowInfo)
        {
            // The explanation comes before the first visit.
            sideMap.MarkInfoShown();
            // Entering is the tutorial's callback, so the map opens only after it.
            _modalsBuilder.ShowTutorial(
                new CompetitionEventTutorialModel(sideMap, skipCompetitors: false), ShowMode.Delayed, () => Enter(sideMap));
        }
        else
        {
            Enter(sideMap);
        }
    }

    private void Enter(SideMapGameEvent sideMap)
    {
        // All side maps share one screen, so the screen must be shown again for another event.
        bool isOnAnotherMap = _gameEventManager.GetCurrentSideMapEvent() is { } shown && shown != sideMap;
        // Enter rewrites the manager's EnteredSideMapUid, so the map on show is compared before
        // this point. GoTo follows last, when the screen can already find the new event.
        sideMap.MarkIntroDone();
        sideMap.Enter();
        GoTo(sideMap.HomeScreen, "EventIntroPlayG", isOnAnotherMap);
    }

    /// <summary>
    /// Does nothing if the screen is already up, unless showsAnew is set. Going from one side map
    /// to another keeps the same screen type, so only that flag makes it reload.
    /// </summary>
    private void GoTo(ScreenType screen, string reason, bool showsAnew = false)
    {
        if (ScreensManager.GetCurrentScreenType() == screen && !showsAnew)
            return;

        LoadingProcessTracker.LogShowScreen(screen.ToString(), ScreensManager.GetTrackingPreviousScreenType(), reason);
        ScreensBuilder.ShowScreen(screen, onScreenChange: null);
    }
}
