using System.Reflection;
using Engine.Drawing;
using Tilewind.App.Messages;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.ButlerGift;

namespace Game.Tests.Match3;

/// <summary>Stands in for everything that shows the board: it shows nothing, and no tile has a view.</summary>
public class FakeBoard : DispatchProxy
{
    /// <summary>What actions reach while they play.</summary>
    public static PlaySimulationActionProxy Make(M3Settings? settings = null) => new()
    {
        CharacterAnimator = Of<IM3CharacterAnimator>(),
        GameController = Of<IGameController>(),
        GoalsSystem = new GoalsSystem(),
        GoalPanel = Of<IGoalResourcesPanel>(),
        GridController = Of<IGridController>(),
        CellController = Of<ICellController>(),
        TileController = Of<ITileController>(),
        FXRenderer = Of<IFxRenderer>(),
        AwardRenderer = Of<IAwardRenderer>(),
        OverlayRenderer = Of<IOverlaysRenderer>(),
        Settings = settings ?? new M3Settings(),
        SuperBoostSystem = new SuperBoostSystem(),
        Vibrations = Of<Tilewind.Services.Haptics.IVibrationsWrapper>(),
        TileResourceSelector = Of<ITileResourceSelector>(),
        TilesResources = Of<ITilesResources>(),
        LevelSkipper = Of<ILevelSkipper>(),
        TileTickPlayer = Of<ITileTickPlayer>(),
        LevelAnalyticsReporter = Of<ILevelAnalyticsReporter>(),
        SuperBoostController = Of<ISuperBoostPanelController>(),
        ButlerGiftGlobeController = Of<IButlerGiftGlobeController>(),
        ButlerGiftManager = Of<IButlerGiftManager>(),
        EventDispatcher = Of<IEventDispatcher>(),
        LevelRevealer = Of<ILevelRevealer>(),
        InputController = Of<IInputController>(),
    };

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        Type type = targetMethod!.ReturnType;
        if (targetMethod.Name == nameof(ITileTickPlayer.TryMoveTo))
            return true;

        if (type.IsAssignableTo(typeof(IEvent)))
            return Activator.CreateInstance(type);

        if (type == typeof(Task))
            return Task.CompletedTask;

        if (type == typeof(Task<Sprite>))
            return Task.FromResult<Sprite?>(null);

        // Tiles and cells without a view are what this is for; the services behind it are always there.
        if (type == typeof(IBoardObjectFactory))
            return Of<IBoardObjectFactory>();

        if (type == typeof(IBoardObject))
            return Of<IBoardObject>();

        if (type == typeof(Engine.Scene.Transform))
            return new Engine.Scene.SceneObject("board").Transform;

        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }

    private static T Of<T>()
        where T : class => Create<T, FakeBoard>();
}
