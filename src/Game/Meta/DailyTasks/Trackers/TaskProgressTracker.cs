using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Flow;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Keeps the day's running total of one type of task, and knows where the player can add to it.</summary>
public abstract class TaskProgressTracker
{
    private Action<string, int>? _progressUpdated;
    private int _progress;

    /// <summary>The <c>Type</c> of the rows that this tracker counts for.</summary>
    public abstract string TaskType { get; }

    protected IContext Context { get; private set; } = null!;

    protected IEventDispatcher EventDispatcher => field ??= Context.Resolve<IEventDispatcher>();

    /// <summary>Makes one tracker of each type.</summary>
    public static TaskProgressTracker[] CreateAll() =>
    [
        new CollectionCardTaskProgressTracker(),
        new DailyTriviaTaskProgressTracker(),
        new LevelWinTaskProgressTracker(),
        new BlueTileCollectedTaskProgressTracker(),
        new RedTileCollectedTaskProgressTracker(),
        new YellowTileCollectedTaskProgressTracker(),
        new HammerBoosterUsedTaskProgressTracker(),
        new BiplaneBoosterUsedTaskProgressTracker(),
        new SpaceshipBoosterUsedTaskProgressTracker(),
        new BombPowerupCreatedTaskProgressTracker(),
        new RocketPowerupCreatedTaskProgressTracker(),
        new ColorBombPowerupCreatedTaskProgressTracker(),
        new PropellerPowerupCreatedTaskProgressTracker(),
        new EpisodicTaskCompletedTaskProgressTracker(),
        new IapPurchasedTaskProgressTracker(),
    ];

    public void Init(IContext context)
    {
        Context = context;
        StopListening();
        StartListening();
    }

    public void DeInit()
    {
        _progressUpdated = null;
        StopListening();
    }

    /// <summary>Sends the player to where the task progresses, which for most types is the next level.</summary>
    public virtual void OnFlowRequested()
    {
        var message = EventDispatcher.GetMessage<LevelFlowRequestedEvent>();
        message.Set(true, false);
        EventDispatcher.TriggerEvent(message);
    }

    public virtual bool CheckIfTaskIsCompletable(DailyTasksConfig taskConfig) => true;

    /// <summary>Sets the callback that gets the task type and the new total.</summary>
    public void Subscribe(Action<string, int> progressUpdated) => _progressUpdated = progressUpdated;

    public void AddProgress(int progressDelta)
    {
        _progress += progressDelta;
        _progressUpdated?.Invoke(TaskType, _progress);
    }

    public void SetProgress(int progress) => _progress = progress;

    public void ResetProgress() => _progress = 0;

    protected abstract void StartListening();

    protected abstract void StopListening();
}
