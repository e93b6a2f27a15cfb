using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels.Screens;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The place that the player restores, between two levels.</summary>
public sealed partial class EpisodeScreenController : BaseScreensController<IEpisodeScreenViewPresenter>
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
}
