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
        _gameEvent?.MarkClean();
        (_gameEvent as CompetitionGameEvent)?.MarkIntroDone();
    }

    private void OnPlayButtonPressed(Transform anchor)
    {
        Hide();
        if (_gameEvent is not SideMapGameEvent { IsEnded: false, Status: not GameEventStatus.Missing } sideMap)
        {
            GoTo(ScreenType.EpisodeScreen, "EventIntroPlay");
        }
        else if (sideMap.ShouldAutoShowInfo)
        {
            // The explanation comes before the first visit.
            sideMap.MarkInfoShown();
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
        sideMap.MarkIntroDone();
        sideMap.Enter();
        GoTo(sideMap.HomeScreen, "EventIntroPlayG", isOnAnotherMap);
    }

    private void GoTo(ScreenType screen, string reason, bool showsAnew = false)
    {
        if (ScreensManager.GetCurrentScreenType() == screen && !showsAnew)
            return;

        LoadingProcessTracker.LogShowScreen(screen.ToString(), ScreensManager.GetTrackingPreviousScreenType(), reason);
        ScreensBuilder.ShowScreen(screen, onScreenChange: null);
    }
}
