using Tilewind.Levels.Goals;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Comes before every level, also before another try at one that was lost.</summary>
public partial class StartLevelController : BaseModalsController<IStartLevelViewPresenter>
{
    private GoalViewHelper? _goalViewHelper;
    private GoalsSystem? _goalSystem;
    private ILevel? _level;
    private Action? _retryCallback;
    private Action? _exitCallback;

    /// <summary>Whether the level has been asked for since the last first start was set up.</summary>
    public bool IsStartLevelRequested { get; protected set; }

    protected string LevelUid { get; set; } = "";

    protected bool IsRetry { get; set; }

    /// <summary>Offers the level for the first time.</summary>
    public void SetupAsStartLevel(string levelUid)
    {
        LevelUid = levelUid;
        IsStartLevelRequested = false;
        IsRetry = false;
    }

    /// <summary>Offers a lost level again.</summary>
    /// <param name="retryCallback">Plays the level again.</param>
    /// <param name="exitCallback">Leaves the level.</param>
    public void SetupAsRetryLevel(
        GoalViewHelper goalViewHelper, GoalsSystem goalSystem, ILevel level, Action retryCallback, Action exitCallback)
    {
        LevelUid = level.Config.Uid;
        _goalViewHelper = goalViewHelper;
        _goalSystem = goalSystem;
        _level = level;
        _retryCallback = retryCallback;
        _exitCallback = exitCallback;
        IsRetry = true;
    }
}
