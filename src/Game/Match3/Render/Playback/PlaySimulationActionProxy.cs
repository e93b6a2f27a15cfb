/*
 * Collects the services of a level in one object that is passed to board objects and actions while
 * a move plays. TileTickPlayer builds one through Of in its InitializeByContext and passes it on
 * to Tick, UpdateView, Delete and AfterDeleted. Most members come from the context, but the tile
 * feedback handler and the list of spawning tiles are created with the proxy, so two proxies do
 * not share them. The proxy also owns the callbacks started with Delay, and DropDelayedCalls
 * cancels them for this instance only.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.ButlerGift;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Gives actions access to the board's views and services during playback.</summary>
public sealed class PlaySimulationActionProxy
{
    /// <summary>
    /// Unlike the other services this one may be null, so callers have to check it before use.
    /// </summary>
    public IMatch3SpecialVoiceoversPlayer? VoiceoverPlayer { get; init; }

    /// <summary>
    /// Because these properties are required, an initializer that omits one does not compile. A new
    /// required service therefore also needs its line in Of.
    /// </summary>
    public required IM3CharacterAnimator CharacterAnimator { get; init; }

    public required IGameController GameController { get; init; }

    public required GoalsSystem GoalsSystem { get; init; }

    public required IGoalResourcesPanel GoalPanel { get; init; }

    public required IGridController GridController { get; init; }

    public required ICellController CellController { get; init; }

    public required ITileController TileController { get; init; }

    public required IFxRenderer FXRenderer { get; init; }

    public required IAwardRenderer AwardRenderer { get; init; }

    public required IOverlaysRenderer OverlayRenderer { get; init; }

    public required M3Settings Settings { get; init; }

    public required SuperBoostSystem SuperBoostSystem { get; init; }

    public required IVibrationsWrapper Vibrations { get; init; }

    /// <summary>
    /// Created with the proxy and not resolved in Of, so whatever is registered here is not seen
    /// through another proxy, even one built from the same context.
    /// </summary>
    public TileFeedbackNotificationHandler TilesFeedbackNotificationsHandler { get; } = new();

    /// <summary>Tiles that still fly to their cell.</summary>
    public Dictionary<int, Coords> TilesUnderLongSpawningAnimation { get; } = [];

    /// <summary>What the counters show that icons still fly to.</summary>
    public PendingCounts PendingCounts { get; init; } = new();

    public required ITileResourceSelector TileResourceSelector { get; init; }

    public required ITilesResources TilesResources { get; init; }

    public required ILevelSkipper LevelSkipper { get; init; }

    /// <summary>
    /// TileTickPlayer calls Of while it is still initializing, before it has its update dispatcher.
    /// Of may therefore store this reference but must not call into it.
    /// </summary>
    public required ITileTickPlayer TileTickPlayer { get; init; }

    public required ILevelAnalyticsReporter LevelAnalyticsReporter { get; init; }

    public required ISuperBoostPanelController SuperBoostController { get; init; }

    public required IButlerGiftGlobeController ButlerGiftGlobeController { get; init; }

    public required IButlerGiftManager ButlerGiftManager { get; init; }

    public required IEventDispatcher EventDispatcher { get; init; }

    public required ILevelRevealer LevelRevealer { get; init; }

    public required IInputController InputController { get; init; }

    /// <summary>Creates the proxy from a level's services.</summary>
    public static PlaySimulationActionProxy Of(IContext context) => new()
    {
        VoiceoverPlayer = context.Resolve<IMatch3SpecialVoiceoversPlayer>(),
        CharacterAnimator = context.Resolve<IM3CharacterAnimator>(),
        GameController = context.Resolve<IGameController>(),
        GridController = context.Resolve<IGridController>(),
        CellController = context.Resolve<ICellController>(),
        TileController = context.Resolve<ITileController>(),
        FXRenderer = context.Resolve<IFxRenderer>(),
        AwardRenderer = context.Resolve<IAwardRenderer>(),
        OverlayRenderer = context.Resolve<IOverlaysRenderer>(),
        GoalsSystem = context.Resolve<GoalsSystem>(),
        GoalPanel = context.Resolve<IGoalResourcesPanel>(),
        Settings = context.Resolve<M3Settings>(),
        SuperBoostSystem = context.Resolve<SuperBoostSystem>(),
        Vibrations = context.Resolve<IVibrationsWrapper>(),
        PendingCounts = context.Resolve<PendingCounts>(),
        TileResourceSelector = context.Resolve<ITileResourceSelector>(),
        TilesResources = context.Resolve<ITilesResources>(),
        LevelSkipper = context.Resolve<ILevelSkipper>(),
        TileTickPlayer = context.Resolve<ITileTickPlayer>(),
        LevelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>(),
        SuperBoostController = context.Resolve<ISuperBoostPanelController>(),
        ButlerGiftGlobeController = context.Resolve<IButlerGiftGlobeController>(),
        LevelRevealer = context.Resolve<ILevelRevealer>(),
        ButlerGiftManager = context.Resolve<IButlerGiftManager>(),
        EventDispatcher = context.Resolve<IEventDispatcher>(),
        InputController = context.Resolve<IInputController>(),
    };

    /// <summary>Runs a visual or audio callback after a delay, unless the level is left first.</summary>
    public void Delay(float seconds, Action call) => Tweens.Delay(seconds, call, owner: this);

    /// <summary>
    /// Delay makes this proxy the owner of each tween, and stopping by owner cancels the callbacks
    /// that have not run yet. Delay's promise about leaving the level depends on this call, made on
    /// the same proxy that started the delay.
    /// </summary>
    public void DropDelayedCalls() => this.StopTweens();
}
