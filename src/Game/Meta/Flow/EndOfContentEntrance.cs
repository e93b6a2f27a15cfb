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

/// <summary>The ways from the episode screen into the end-of-content event: its button, and a request for a level.</summary>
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

    /// <summary>Answers a tap on the event's button.</summary>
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

    /// <summary>Answers a request for a level with the event, if the player knows it or has no other level left.</summary>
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

    /// <summary>What a player with no level left is told while there is no event.</summary>
    public void ShowAllLevelsWon()
    {
        var texts = context.Resolve<ILocalizationManager>();
        context.Resolve<GenericModalFactory>().ShowWithOkButton(
            texts.getLocalizedText("ALL_LEVELS_WON_TITLE"),
            texts.getLocalizedText("ALL_LEVELS_WON_MESSAGE"),
            callback: null,
            autocloseOnOk: true);
    }

    private void Open(EndOfContentGameEvent gameEvent)
    {
        switch (gameEvent.Status)
        {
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
