using System.Reflection;
using Engine.Drawing;
using Engine.Motion;
using Tilewind.App.Messages;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.ButlerGift;

namespace Tilewind.Tests.Match3;

/// <summary>Stands in for everything that shows the board: it shows nothing, and tiles have views only if wanted.</summary>
public class FakeBoard : DispatchProxy
{
    private List<string>? _calls;
    private bool _hasViews;

    /// <summary>Creates the proxy through which actions reach the board.</summary>
    /// <param name="calls">Records the calls that the board receives.</param>
    /// <param name="tiles">Shows real tiles.</param>
    /// <param name="ticks">Says which cells are taken; null for none.</param>
    public static PlaySimulationActionProxy Make(
        M3Settings? settings = null,
        List<string>? calls = null,
        bool hasViews = false,
        ITileController? tiles = null,
        ITileTickPlayer? ticks = null,
        IGameController? game = null)
    {
        // Passes the same list and the same wish for views to the services made below.
        T Of<T>()
            where T : class => FakeBoard.Of<T>(calls, hasViews);

        return new PlaySimulationActionProxy
        {
            CharacterAnimator = Of<IM3CharacterAnimator>(),
            GameController = game ?? Of<IGameController>(),
            GoalsSystem = new GoalsSystem(),
            GoalPanel = Of<IGoalResourcesPanel>(),
            GridController = Of<IGridController>(),
            CellController = Of<ICellController>(),
            TileController = tiles ?? Of<ITileController>(),
            FXRenderer = Of<IFxRenderer>(),
            AwardRenderer = Of<IAwardRenderer>(),
            OverlayRenderer = Of<IOverlaysRenderer>(),
            Settings = settings ?? new M3Settings(),
            SuperBoostSystem = new SuperBoostSystem(),
            Vibrations = Of<Tilewind.Services.Haptics.IVibrationsWrapper>(),
            TileResourceSelector = Of<ITileResourceSelector>(),
            TilesResources = Of<ITilesResources>(),
            LevelSkipper = Of<ILevelSkipper>(),
            TileTickPlayer = ticks ?? Of<ITileTickPlayer>(),
            LevelAnalyticsReporter = Of<ILevelAnalyticsReporter>(),
            SuperBoostController = Of<ISuperBoostPanelController>(),
            ButlerGiftGlobeController = Of<IButlerGiftGlobeController>(),
            ButlerGiftManager = Of<IButlerGiftManager>(),
            EventDispatcher = Of<IEventDispatcher>(),
            LevelRevealer = Of<ILevelRevealer>(),
            InputController = Of<IInputController>(),
        };
    }

    /// <summary>
    /// Callbacks run before the call is noted, so whatever a callback calls on the board stands in
    /// the list ahead of the call that received it. The first fitting answer wins, so special cases
    /// must stay above the general last line.
    /// </summary>
    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        // An effect is over as soon as it begins.
        bool isListenerLeaving = targetMethod!.Name.StartsWith("remove_", StringComparison.Ordinal);
        // Unsubscribing passes the handler as an argument too; running it then would fire an event
        // at a listener that is just leaving.
        foreach (object? arg in isListenerLeaving ? [] : args ?? [])
        {
            (arg as Action)?.Invoke();
            (arg as Action<IOverlayEffect>)?.Invoke(Of<IOverlayEffect>(_calls));
        }

        Type type = targetMethod.ReturnType;
        Note(targetMethod.Name, args ?? []);

        // Chosen by name, because the last line would answer false for a bool.
        if (targetMethod.Name is nameof(ITileTickPlayer.TryMoveTo) or nameof(ITileTickPlayer.AllFrozen))
            return true;

        // The returned event type needs a parameterless constructor, otherwise this throws.
        if (type.IsAssignableTo(typeof(IEvent)))
            return Activator.CreateInstance(type);

        // A finished task lets awaiting code go straight on, whereas awaiting null would throw.
        // The comparison is exact, so a Task with a result needs its own case, like the one for
        // sprites.
        if (type == typeof(Task))
            return Task.CompletedTask;

        if (type == typeof(Task<Sprite>))
            return Task.FromResult<Sprite?>(null);

        // Tiles and cells without a view are what this is for; the services behind it are always there.
        if (type == typeof(IBoardObjectFactory))
            return Of<IBoardObjectFactory>(_calls, _hasViews);

        // Passes no list, so calls on board objects are not recorded.
        if (type == typeof(IBoardObject))
            return Of<IBoardObject>(null, _hasViews);

        if (_hasViews && type.Namespace == typeof(ITileView).Namespace && type.IsInterface)
            return GetView(type);

        // The first float argument is taken as the length of the delay; a call that returns a
        // tween but has no float among its arguments throws.
        if (type == typeof(Tween))
            return Tweens.Delay(args!.OfType<float>().First(), null);

        if (args is [_, _, Tween shown, Action then])
            shown.WhenDone(then);

        if (type == typeof(Engine.Scene.Component))
            return new Engine.Scene.SceneObject("board").Add<RoutineOwner>();

        if (type == typeof(Engine.Scene.Transform))
            return new Engine.Scene.SceneObject("board").Transform;

        // A value type must not be answered with null, so it gets its default, such as 0 or false.
        // Void is a value type to reflection but cannot be created, hence the exclusion.
        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }

    /// <summary>One service of the board on its own.</summary>
    public static T Of<T>(List<string>? calls = null, bool hasViews = false)
        where T : class
    {
        // The created object implements T and also derives from FakeBoard, which the compiler
        // cannot know, so the cast goes through object. The fields are set afterwards because the
        // proxy is created without constructor arguments. T must be an interface.
        T fake = Create<T, FakeBoard>();
        FakeBoard board = (FakeBoard)(object)fake;
        board._calls = calls;
        board._hasViews = hasViews;
        return fake;
    }

    /// <summary>
    /// Motion controllers get no list and so stay out of the record, and view interfaces not named
    /// here are answered with null.
    /// </summary>
    private object? GetView(Type type)
    {
        if (type == typeof(ITileView))
            return Of<ITileView>(_calls, _hasViews);

        if (type == typeof(ITileMotionController))
            return Of<ITileMotionController>(null, _hasViews);

        return type == typeof(ITileAnimator) ? Of<ITileAnimator>(_calls, _hasViews) : null;
    }

    // Questions are left out, and so is what has no short text.
    private void Note(string name, object?[] args)
    {
        // The prefix covers methods such as GetCell as well as property getters, which reflection
        // names get_X. Null and other objects are skipped: a call Show with 3, some object and "a"
        // is noted as "Show 3 a".
        if (!name.StartsWith("get", StringComparison.OrdinalIgnoreCase))
            _calls?.Add(string.Join(" ", [name, .. args.Where(arg => arg is ValueType or string)]));
    }

    /// <summary>
    /// Gives a scene object a concrete component to hand out; it needs no behaviour of its own.
    /// </summary>
    private sealed class RoutineOwner : Engine.Scene.Component;
}
