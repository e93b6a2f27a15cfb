using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.ButlerGift;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render;

public sealed partial class PlaySimulationActionProxy
{
    /// <summary>The services of a level.</summary>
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
}
