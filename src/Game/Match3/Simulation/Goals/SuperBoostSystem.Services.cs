/*
 * Ties the super boost to the life of a level: it resolves the services, listens for progress and
 * config messages, and lets go of both on release. InitializeByContext must run before anything
 * else, because the service fields are null until then and CurrentProgress is stored in one of
 * them. The newest initialized system is kept in s_instance, through which the static
 * IsAllowedToUse answers.
 */
using System.Numerics;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Match3.Render;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;

namespace Tilewind.Match3.Simulation.Goals;

public sealed partial class SuperBoostSystem
{
    /// <summary>Under this id the table of locks says when the super boost opens.</summary>
    internal const string LockUid = "superboost";

    // The end of a level asks for the super boost of whatever level is played.
    private static readonly ProcessValue<SuperBoostSystem?> s_instance = new(null, endsWithScene: true);

    private IMatch3BoostProgressProvider _progressProvider = null!;
    private IGridController _gridController = null!;
    private IGameController _gameController = null!;
    private ITileRevealer _tileRevealer = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private IEventDispatcher _eventDispatcher = null!;

    public static bool IsAllowedToUse() => s_instance.Value is { AllowedToUse: true };

    public void InitializeByContext(IContext context)
    {
        LastVec = Vector2.Zero;
        FillSpeed = 0;
        _debugMode = false;

        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // The earlier system must stop listening while s_instance still points to it; afterwards
        // it could not be reached from here.
        s_instance.Value?.StopListening();
        s_instance.Value = this;

        _progressProvider = context.Resolve<IMatch3BoostProgressProvider>();
        _gridController = context.Resolve<IGridController>();
        _gameController = context.Resolve<IGameController>();
        _tileRevealer = context.Resolve<ITileRevealer>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _eventDispatcher.AddListener<SuperBoostProgressSetterEvent>(UpdateProgress);

        SetupBoosterConfig(context.Resolve<IConfig>(), changedConfigs: null);
        // Removing a handler that is not there does nothing, so this pair leaves one subscription
        // even if the system is initialized twice.
        Config.Config.OnConfigUpdated -= SetupBoosterConfig;
        Config.Config.OnConfigUpdated += SetupBoosterConfig;
        _enabled = !context.Resolve<ILockManager>().IsLocked(LockUid, LockItemType.Booster);
        CurrentProgress = 0;
        AllowedToUse = false;
        _superBoostTiles.Clear();
    }

    public void ReleaseByContext(IContext context)
    {
        Config.Config.OnConfigUpdated -= SetupBoosterConfig;
        StopListening();
    }

    private void UpdateProgress(SuperBoostProgressSetterEvent message)
    {
        // The message carries the wanted level, while AddProgress takes a difference: at 0.3, a
        // message of 0.5 adds 0.2.
        if (!AllowedToUse)
            AddProgress(message.Arg0 - CurrentProgress, Vector2.Zero);
    }

    private void StopListening() => _eventDispatcher.RemoveListener<SuperBoostProgressSetterEvent>(UpdateProgress);
}
