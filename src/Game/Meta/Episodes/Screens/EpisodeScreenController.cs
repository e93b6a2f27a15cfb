using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Screens;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The place that the player restores, between two levels.</summary>
public sealed class EpisodeScreenController : BaseScreensController<IEpisodeScreenViewPresenter>
{
    private IEventDispatcher _eventDispatcher = null!;
    private FlowController _flowController = null!;
    private ILevelByFlowProvider _levelByFlowProvider = null!;
    private ILocationManager _locationManager = null!;
    private ILivesManager _livesManager = null!;
    private IEpisodicScenesManager? _episodicScenesManager;
    private IConfig _config = null!;
    private IGameEventManager _gameEventManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private GenericModalFactory _genericModalFactory = null!;

    public override bool ShouldHideHud => false;

    protected override void OnContextInitialized()
    {
        base.OnContextInitialized();
        IContext context = Context!;
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _flowController = context.Resolve<FlowController>();
        _levelByFlowProvider = context.Resolve<ILevelByFlowProvider>();
        _locationManager = context.Resolve<ILocationManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager?>(allowNull: true);
        _config = context.Resolve<IConfig>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        UnsubscribeFromLevelRequests();
        _eventDispatcher.AddListener<LevelFlowRequestedEvent>(OnLevelRequested);
        _eventDispatcher.AddListener<EventFlowRequestedEvent>(OnEventLevelRequested);
        _eventDispatcher.AddListener<FlowContinueRequestedEvent>(OnContinueRequested);
        _eventDispatcher.AddListener<ManualFlowRequestedEvent>(OnManualFlowRequested);
    }

    protected override void OnHide()
    {
        base.OnHide();
        UnsubscribeFromLevelRequests();
    }

    private void UnsubscribeFromLevelRequests()
    {
        _eventDispatcher.RemoveListener<LevelFlowRequestedEvent>(OnLevelRequested);
        _eventDispatcher.RemoveListener<EventFlowRequestedEvent>(OnEventLevelRequested);
        _eventDispatcher.RemoveListener<FlowContinueRequestedEvent>(OnContinueRequested);
        _eventDispatcher.RemoveListener<ManualFlowRequestedEvent>(OnManualFlowRequested);
    }

    private static bool IsActiveEndOfContent(GameEventBase gameEvent) =>
        gameEvent is EndOfContentGameEvent { Status: GameEventStatus.Active };

    private void OfferWhatFollowsTheLastLevel()
    {
        if (!CanOpenLevel() || TryToOpenEndOfContent())
            return;

        _genericModalFactory.ShowWithOkButton(
            _localizationManager.getLocalizedText("ALL_LEVELS_WON_TITLE"),
            _localizationManager.getLocalizedText("ALL_LEVELS_WON_MESSAGE"),
            callback: null,
            autocloseOnOk: true);
    }

    /// <summary>Goes to the map of an event that goes on where the levels end, for those who know it or have no other.</summary>
    private bool TryToOpenEndOfContent()
    {
        if (!ConnectivityStatusManager.ConnectivityReachable
            || _gameEventManager.GetHighestPriorityEvent(IsActiveEndOfContent) is not EndOfContentGameEvent gameEvent
            || !(gameEvent.IntroductionAlreadyShown || _locationManager.MainProgressionLocation.IsCompleted))
            return false;

        LoadingProcessTracker.LogShowScreen(
            gameEvent.HomeScreen.ToString(), ScreensManager.GetTrackingPreviousScreenType(), "FlowActionsScreenController");
        gameEvent.MarkIntroDone();
        _playerManager.MarkDirty(force: false);
        ScreensBuilder.ShowScreen<SideMapController, FlowActionsScreenControllerFlowParam>(
            ScreenType.SideMapScreen,
            transitionCommands: null,
            new FlowActionsScreenControllerFlowParam(FlowController.FlowType.Manual, OpenRound));
        return true;
    }

    private void OpenRound() => (ScreensManager.GetCurrentController() as SideMapController)?.TryToOpenStartRoundModal(playHaptic: true);

    private void OnLevelRequested(LevelFlowRequestedEvent request)
    {
        _flowController.StartLevelFlow();
        OpenNextLevel(request.Arg1);
    }

    private void OnEventLevelRequested(EventFlowRequestedEvent request)
    {
        _flowController.StartEventFlow();
        OpenNextLevel(playHaptic: true);
    }

    private void OnContinueRequested(FlowContinueRequestedEvent request) => OpenNextLevel(playHaptic: true);

    private void OnManualFlowRequested(ManualFlowRequestedEvent request) => _flowController.StartManualFlow();

    private void OpenNextLevel(bool playHaptic)
    {
        FlowController.FlowType flow = _flowController.CurrentFlow;
        LevelState? next = flow switch
        {
            FlowController.FlowType.Level => _levelByFlowProvider.GetNextLevelInLevelFlow(),
            FlowController.FlowType.Event => _levelByFlowProvider.GetNextLevelInEventFlow(),
            _ => null,
        };
        if (next is not null)
            TryToOpenStartLevelModal(next.SourceUid, playHaptic);
        else if (!_locationManager.MainProgressionLocation.IsCompleted || flow == FlowController.FlowType.Manual)
            EngineLog.Warning($"Null level in {flow}");
        else if (flow == FlowController.FlowType.Level)
            OfferWhatFollowsTheLastLevel();
    }

    private void TryToOpenStartLevelModal(string? levelUid, bool playHaptic)
    {
        if (!CanOpenLevel() || TryToOpenEndOfContent())
            return;

        if (string.IsNullOrEmpty(levelUid))
        {
            EngineLog.Error("Trying to open empty level");
            return;
        }

        ILocation location = _locationManager.MainProgressionLocation;
        LevelState? levelState = location.GetLevelState(levelUid);
        if (!_livesManager.CanPlayLevel)
        {
            NoMoreLivesController offer = ModalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
            offer.Setup(levelUid, levelState, () => TryToOpenStartLevelModal(levelUid, playHaptic: true), onHide: null);
            offer.ShowModal(ShowMode.Delayed);
            return;
        }

        if (levelState is null)
        {
            QzvDebug.LogError(
                LogCat.Match3, $"Level state for level '{levelUid}' not found in current location {location.Uid}.");
            return;
        }

        IDictionary<string, ProgressionLevelConfig>? levels = _config.Get<ProgressionLevelConfig>();
        if (levels?.ContainsKey(levelUid) != true)
        {
            string count = levels?.Count.ToString(CultureInfo.InvariantCulture) ?? "NULL";
            QzvDebug.LogError(LogCat.Match3, $"Level config for level '{levelUid}' not found. Configs count = {count}");
            return;
        }

        StartLevelController modal = ModalsBuilder.CreateModalView<StartLevelController>(ModalsType.LevelStart)!;
        modal.SetupAsStartLevel(levelUid);
        modal.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
    }

    /// <summary>Only here or on the way here, and not while a scene is built.</summary>
    private bool CanOpenLevel()
    {
        ScreenType current = ScreensManager.GetCurrentScreenType();
        ScreenType shown = ScreensManager.IsTransitionInProgress ? ScreensManager.GetTransitionTargetScreenType() : current;
        bool isBuilding =
            current == ScreenType.EpisodeScreen && _episodicScenesManager?.ScreenMode == EpisodeScreenMode.Construction;
        return shown == ScreenType.EpisodeScreen && !isBuilding;
    }
}
