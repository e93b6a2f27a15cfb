using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.SideMap;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Flow;

/// <summary>Opens the end-of-content event from the episode screen, for a tap on its button or a request for a level.</summary>
internal sealed class EndOfContentEntrance(IContext context)
{
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();
    private readonly IEpisodicScenesManager _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
    private readonly ILocationManager _locationManager = context.Resolve<ILocationManager>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly IScreensManager _screensManager = context.Resolve<IScreensManager>();
    private readonly IScreensBuilder _screensBuilder = context.Resolve<IScreensBuilder>();
    private readonly IModalsManager _modalsManager = context.Resolve<IModalsManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>Opens the event's side map, its intro or its final standings, depending on its status.</summary>
    public void OpenEventScreen()
    {
        if (_episodicScenesManager.ScreenMode == EpisodeScreenMode.Construction)
            return;

        if (_gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsEndOfContent) is not EndOfContentGameEvent gameEvent)
        {
            _screensManager.RunThroughFlow(ShowAllLevelsWon);
            return;
        }

        bool hadEnded = gameEvent.Status == GameEventStatus.Ended;
        _screensManager.RunThroughFlow(new InterruptionData
        {
            Action = () => Open(gameEvent),
            ShouldInterruptPredicate = () =>
                !hadEnded || !_modalsManager.LastShownModals.Contains(ModalsType.EndOfContentLeaderboardModal),
        });
    }

    /// <summary>Opens the active event's side map if its intro was seen, or its intro if all main levels are won.</summary>
    /// <returns>False if the requested level should open after all, which includes being offline.</returns>
    public bool TryToOpenInPlaceOfLevel()
    {
        if (_screensManager.GetCurrentScreenType() == ScreenType.SideMapScreen
            || !ConnectivityStatusManager.ConnectivityReachable
            || _gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsActive) is not EndOfContentGameEvent gameEvent)
            return false;

        if (gameEvent.IntroductionAlreadyShown)
        {
            PrepareToEnter(gameEvent, gameEvent.HomeScreen.ToString(), "FlowActionsScreenController");
            _screensBuilder.ShowScreen<SideMapController, FlowActionsScreenControllerFlowParam>(
                ScreenType.SideMapScreen,
                transitionCommands: null,
                new FlowActionsScreenControllerFlowParam(FlowController.FlowType.Manual, OpenRound));
            return true;
        }

        if (!_locationManager.MainProgressionLocation.IsCompleted)
            return false;

        ShowIntro(gameEvent);
        return true;
    }

    /// <summary>
    /// Answers the request for a level after the last one while no event is active. The next event begins when the standings of
    /// the last one are closed, so these open first.
    /// </summary>
    public void OpenStandingsOrMessage()
    {
        if (_gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsEndOfContent)
            is EndOfContentGameEvent { Status: GameEventStatus.Ended } ended)
            Open(ended);
        else
            ShowAllLevelsWon();
    }

    private void ShowAllLevelsWon() =>
        context.Resolve<GenericModalFactory>().ShowAllLevelsWon(context.Resolve<ILocalizationManager>());

    private void Open(EndOfContentGameEvent gameEvent)
    {
        switch (gameEvent.Status)
        {
            case GameEventStatus.Ended when !gameEvent.IsReadyToQualify:
                ShowAllLevelsWon();
                break;
            case GameEventStatus.Ended:
                _gameEventManager.ShowLeaderboardModal(gameEvent, ShowMode.Delayed);
                break;
            case GameEventStatus.Active when gameEvent.IntroductionAlreadyShown:
                PrepareToEnter(gameEvent, "HomeScreen", "EndOfContentHud");
                _screensBuilder.ShowScreen(gameEvent.HomeScreen, onScreenChange: null);
                break;
            case GameEventStatus.Active:
                ShowIntro(gameEvent);
                break;
        }
    }

    private void PrepareToEnter(EndOfContentGameEvent gameEvent, string screenName, string source)
    {
        LoadingProcessTracker.LogShowScreen(screenName, _screensManager.GetTrackingPreviousScreenType(), source);
        gameEvent.MarkIntroDone();
        gameEvent.Enter();
        _playerManager.MarkDirty(force: false);
    }

    private void ShowIntro(EndOfContentGameEvent gameEvent)
    {
        var intro = _modalsBuilder.CreateModalView<EndOfContentIntroModalController>(ModalsType.EndOfContentIntroModal)!;
        intro.Setup(gameEvent);
        intro.ShowModal();
    }

    private void OpenRound() =>
        (_screensManager.GetCurrentController() as SideMapController)?.TryToOpenStartRoundModal(playHaptic: true);
}
