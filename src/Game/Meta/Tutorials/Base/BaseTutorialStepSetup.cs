using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>Describes one tutorial step: when it may start, when it is no longer needed, and which object plays it.</summary>
public abstract class BaseTutorialStepSetup : QzvComponent
{
    [Authored]
    internal string _name = "";

    [Authored]
    internal bool _enabled = true;

    [Authored]
    internal string _levelUid = "";

    /// <summary>The parent of the copy of <see cref="_stepPrefab"/>; null for the setup's own object.</summary>
    [Authored]
    internal Transform? _specialRoot;

    [Authored]
    internal BaseStep? _alreadyInstantiatedStep;

    [Authored]
    internal BaseStep? _stepPrefab;

    [Authored]
    internal bool _shouldRestartIfWasCompleted;

    private BaseStep? _stepInstance;

    /// <summary>The name under which the save records the step as completed.</summary>
    public string StepName => _name;

    public string LevelUid => _levelUid;

    /// <summary>The place of a sequence step among the others.</summary>
    public float Order { get; private set; }

    /// <summary>The location of a sequence step's level; null for other steps.</summary>
    public string? Location { get; private set; }

    public string PreviousLevelUid { get; private set; } = "";

    public string NextLevelUid { get; private set; } = "";

    public bool IsCompleted { get; set; }

    public virtual string DebugNarrativeUid => _levelUid;

    public IReadOnlyList<string> RequiredBoosters => (_alreadyInstantiatedStep ?? _stepPrefab)?.RequiredBoosters ?? [];

    public bool IsEnterCondition => EnterCondition();

    public bool IsExitCondition =>
        (!_shouldRestartIfWasCompleted && PlayerManager.Player!.HasCompletedTutorialStep(_name)) || ExitCondition();

    protected static bool IsOnline => ConnectivityStatusManager.ConnectivityReachable;

    protected IContext Context { get; private set; } = null!;

    protected IPlayerManager PlayerManager { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    protected ILocationManager LocationManager { get; private set; } = null!;

    protected ScreenType LastScreenType =>
        ScreensManager.GetCurrentController() is null ? ScreenType.None : ScreensManager.GetCurrentScreenType();

    protected bool IsOnMap => (LastScreenType & ScreenType.EpisodeScreen) != 0 && !ScreensManager.IsTransitionInProgress;

    /// <summary>True on the level screen while the setup's level is the current one.</summary>
    protected bool IsInOwnLevel => ScreensManager.IsOnLevelScreen() && PlayerManager.CurrentLevel?.Config.Uid == _levelUid;

    public virtual void Init(IContext context)
    {
        Context = context;
        PlayerManager = context.Resolve<IPlayerManager>();
        ScreensManager = context.Resolve<IScreensManager>();
        LocationManager = context.Resolve<ILocationManager>();
    }

    /// <summary>Initialises the setup of a sequence step from its row.</summary>
    public void Init(IContext context, TutorialConfig row)
    {
        (_name, _enabled, _levelUid) = (row.Name ?? "", row.Enabled, row.LevelUid ?? "");
        (_shouldRestartIfWasCompleted, Order, Location) = (row.ShouldRestart, row.Order, MainProgressionLocation.UID);
        var levels = context.Resolve<ILevelsOrderingManager>();
        PreviousLevelUid = levels.GetPreviousLevelUid(_levelUid);
        NextLevelUid = levels.GetNextLevelUid(_levelUid);
        Init(context);
    }

    /// <summary>Returns the ready-made step, or else a new copy of the template.</summary>
    public BaseStep GetStep()
    {
        if (_alreadyInstantiatedStep is not null)
            return _alreadyInstantiatedStep;

        ReleaseStepGO();
        return _stepInstance = Templates.Copy(_stepPrefab!, _specialRoot ?? Transform, active: false);
    }

    /// <summary>Destroys the copy of the template. A ready-made step stays, because a config update looks it up again.</summary>
    public void ReleaseStepGO()
    {
        _stepInstance.OrNull()?.SceneObject.Destroy();
        _stepInstance = null;
    }

    public virtual void OnExit()
    {
    }

    protected abstract bool EnterCondition();

    protected virtual bool ExitCondition() => IsWon(_levelUid);

    protected bool IsWon(string levelUid) => LocationManager.GetLevelStage(levelUid) > 0;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseStepGO();
    }
}
