/*
 * Plays tutorial steps from three lists, which StartTutorial rebuilds from the config rows and the
 * authored just-in-time setups. One routine walks the sequence and another scans the just-in-time
 * setups; both pass a ready setup to Play and then to Complete. They share _currentStep and
 * _isJitStepRunning to keep out of each other's way. Flow steps bypass both routines:
 * TryToPlayFlowTutorial hands the caller an enumerator to run. InitializeByContext has to come
 * first, as it resolves the services that playback relies on.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Lessons;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Rotation;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Tutorials;

/// <summary>Decides which tutorial step plays and when, and publishes what the running step holds back.</summary>
/// <remarks>
/// Sequence steps play strictly in the order of their rows, just-in-time steps as soon as their condition holds, and flow steps
/// when the map's flow asks for one. At most one sequence or just-in-time step runs at a time. Only the completion of a step is
/// saved, so a step that a restart interrupts plays again from its start.
/// </remarks>
public sealed class TutorialPlaybackController : QzvComponent, ITutorialPlaybackController, ISideOverlaySource,
    IContextInitializable, IContextReleasable
{
    private const int BoostersForTutorial = 3;

    [Authored]
    internal Match3TutorialSceneObjectProxy _match3TutorialSceneObjectProxy = null!;

    [Authored]
    internal List<BaseTutorialStepSetup> _jitSteps = [];

    [Authored]
    internal TutorialStepCatalog _catalog = null!;

    /// <summary>
    /// Completed setups are removed from this working copy, while _jitSteps stays whole for the
    /// next InitJITSteps.
    /// </summary>
    private readonly List<BaseTutorialStepSetup> _jitStepsEnabled = [];
    private readonly Dictionary<string, string> _tutorialLevelUidByBooster = [];
    private List<BaseTutorialStepSetup> _sequenceSteps = [];
    private List<FlowTutorialStep> _flowSteps = [];
    private IDictionary<string, TutorialConfig>? _tutorialConfig;
    private BaseStep? _currentStep;
    private bool _isJitStepRunning;
    private Routine? _stepRoutine;
    private Routine? _jitStepsRoutine;
    private Routine? _sequenceStepsRoutine;
    /// <summary>
    /// Holds for one scan at most: it is cleared when a just-in-time step starts or the scan ends.
    /// </summary>
    private bool _ignoreDelayOnRefresh;
    private bool _stoppedTutorial;
    private TutorialStepsPersistentExecutionHelper? _tutorialStepsExecutionHelper;
    private IContext _context = null!;
    private IScreensManager? _screensManager;
    private ILocationManager _locationManager = null!;
    private IPlayerManager _playerManager = null!;

    public event Action<bool>? ForceShowHudAssigned;

    public bool IsTutorialShouldBlockNonImmediatePopupsDisplay { get; private set; }

    public bool IsTutorialShouldBlockMapScroll { get; private set; }

    public bool IsTutorialShouldForceShowHUD { get; private set; }

    public bool ShouldBeHiddenBySideOverlay { get; private set; }

    public IReadOnlyDictionary<string, string>? TutorialLevelUidByBooster => _tutorialLevelUidByBooster;

    /// <summary>The sequence or just-in-time step that plays; null while none does.</summary>
    public BaseStep? CurrentStep => _currentStep;

    private IPlayer Player => _playerManager.Player!;

    private bool IsPlaybackAllowed => !_stoppedTutorial && PlayerProfileLocal.IsTutorialEnabled();

    public void InitializeByContext(IContext context)
    {
        // This runs before the fields are replaced, so the handlers leave the old manager and
        // helper, and a second initialization doesn't subscribe twice.
        Unsubscribe();
        _context = context;
        _tutorialStepsExecutionHelper = new TutorialStepsPersistentExecutionHelper(context);
        _screensManager = context.Resolve<IScreensManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        Config.Config.OnConfigUpdated += SetupConfig;
        _screensManager.OnScreenChanged += ScreenChangedHandler;
        // The reset must precede SetupConfig. It clears _stoppedTutorial, which would make
        // SetupConfig return early, and both routine fields, so that SetupConfig only stores the
        // table and leaves the start to StartTutorial.
        ResetTutorial();
        SetupConfig(context.Resolve<IConfig>(), updatedConfigs: null);
    }

    /// <summary>The scene outlives a restart's contexts by a frame, in which no step may ask for a service.</summary>
    public void ReleaseByContext(IContext context) => StopRoutines();

    public void StartTutorial()
    {
        // The lists are built even when playback is stopped, because flow steps and
        // IsLevelBusyWithTutorial still read them.
        InitSteps();
        if (_stoppedTutorial)
            return;

        _jitStepsRoutine = StartRoutine(JustInTimeTutorialCoroutine());
        _sequenceStepsRoutine = StartRoutine(SequenceTutorialCoroutine());
    }

    /// <summary>Stops playback until the next <see cref="ResetTutorial"/>. Flow steps still play.</summary>
    public void StopTutorial()
    {
        // ResetTutorial clears the flag, so the flag has to be set after it.
        ResetTutorial();
        _stoppedTutorial = true;
    }

    /// <summary>Stops playback and aborts the running step, which is not recorded as completed.</summary>
    public void ResetTutorial()
    {
        // The outer routines stop before the step is aborted; otherwise they could resume after it
        // and reach Complete, which would save the step as done.
        StopRoutine(_jitStepsRoutine);
        StopRoutine(_sequenceStepsRoutine);
        StopRoutine(_stepRoutine);
        _jitStepsRoutine = _sequenceStepsRoutine = _stepRoutine = null;
        _currentStep.OrNull()?.Abort();
        ForgetCurrentStep();
        _isJitStepRunning = _stoppedTutorial = false;
    }

    /// <summary>
    /// Only a sequence setup for a match-3 level counts, and only at stage 0 or below. When none is
    /// found, the null fails the pattern and the answer is false.
    /// </summary>
    public bool IsLevelBusyWithTutorial(string levelUid, int stage) =>
        PlayerProfileLocal.IsTutorialEnabled() && stage <= 0 && !string.IsNullOrEmpty(levelUid)
        && _sequenceSteps.Find(setup => setup is Match3TutorialSetup && setup.LevelUid == levelUid)
            is { IsCompleted: false, IsExitCondition: false };

    /// <summary>
    /// Steps past their exit condition leave the list until the next InitSteps. The first play is
    /// logged here, before the caller runs the returned enumerator.
    /// </summary>
    public bool TryToPlayFlowTutorial([NotNullWhen(true)] out IEnumerator? tutorial)
    {
        tutorial = null;
        _flowSteps.RemoveAll(static step => step.IsExitCondition);
        if (_flowSteps.Find(static step => step.IsEnterCondition) is not { } chosen)
            return false;

        LogFirstPlay(chosen.Name);
        tutorial = PlayFlowStep(chosen);
        return true;
    }

    /// <summary>Checks all just-in-time setups in this frame instead of one a frame.</summary>
    public void ForceJITStepsRefresh()
    {
        // The scanning routine itself waits for a running just-in-time step, so restarting it then
        // would lose the call to Complete.
        if (!IsPlaybackAllowed || _isJitStepRunning)
            return;

        StopRoutine(_jitStepsRoutine);
        _ignoreDelayOnRefresh = true;
        _jitStepsRoutine = StartRoutine(JustInTimeTutorialCoroutine());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _match3TutorialSceneObjectProxy.SceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The field is cleared directly because ForgetCurrentStep would raise ForceShowHudAssigned
        // during destruction.
        _currentStep = null;
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        _tutorialStepsExecutionHelper?.Unsubscribe();
        Config.Config.OnConfigUpdated -= SetupConfig;
        _screensManager?.OnScreenChanged -= ScreenChangedHandler;
    }

    private void SetupConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set counts as a change of everything: the comparison of null with false fails,
        // and the method goes on. A set without TutorialConfig returns here.
        if (_stoppedTutorial || updatedConfigs?.Contains(typeof(TutorialConfig)) == false)
            return;

        _tutorialConfig = config.Get<TutorialConfig>();
        // With neither routine started, storing the table is enough. The fields stay set after a
        // routine runs out, so a finished playback is restarted with the new rows too.
        if (_jitStepsRoutine is null && _sequenceStepsRoutine is null)
            return;

        ResetTutorial();
        StartTutorial();
    }

    private void InitSteps()
    {
        InitJITSteps();
        InitSequenceSteps();
        InitFlowSteps();
    }

    private void InitJITSteps()
    {
        _jitStepsEnabled.Clear();
        _jitStepsEnabled.AddRange(_jitSteps.Where(static setup => setup.IsAlive() && setup._enabled));
        _jitStepsEnabled.ForEach(setup => setup.Init(_context));
    }

    private void InitSequenceSteps()
    {
        // The catalog makes new sequence setups on each call, so the previous ones are destroyed
        // before the list is replaced. The authored just-in-time setups are only initialized
        // again.
        _sequenceSteps.ForEach(static setup => setup.Destroy());
        _sequenceSteps = _catalog.CreateSequenceSteps(_context, GetRows());
        _tutorialLevelUidByBooster.Clear();
        // TryAdd keeps the first entry, so a booster that two steps require leads to the level of
        // the earlier one.
        foreach (BaseTutorialStepSetup setup in _sequenceSteps)
        {
            foreach (string booster in setup.RequiredBoosters)
                _tutorialLevelUidByBooster.TryAdd(booster, setup.LevelUid);
        }
    }

    private void InitFlowSteps() => _flowSteps = TutorialStepCatalog.CreateFlowSteps(_context, GetRows());

    /// <summary>A missing table is logged and counts as empty.</summary>
    private IEnumerable<TutorialConfig> GetRows()
    {
        if (_tutorialConfig is null)
            QzvDebug.LogError(LogCat.Tutorial, "TutorialConfig is null");
        return _tutorialConfig?.Values ?? [];
    }

    /// <summary>A step that ended without having done its work, as when the program closes meanwhile, plays again.</summary>
    private IEnumerator PlayFlowStep(FlowTutorialStep step)
    {
        yield return step.Execute();
        if (!step.IsEnterCondition)
            Player.CompleteTutorialStep(step.Name);
    }

    private IEnumerator SequenceTutorialCoroutine()
    {
        // A setup whose exit condition already holds is completed without playing or waiting a
        // frame, so a player who is further on catches up at once.
        foreach (BaseTutorialStepSetup setup in _sequenceSteps)
        {
            if (!setup.IsExitCondition)
            {
                while (!PlayerProfileLocal.IsTutorialEnabled())
                    yield return null;
                // The exit condition ends the wait as well, because a step whose moment has passed
                // would otherwise hold up all later ones.
                while (_isJitStepRunning || !(setup.IsEnterCondition || setup.IsExitCondition))
                    yield return null;

                // The enter condition of a map step still holds for a player who is past its level.
                if (!setup.IsExitCondition)
                    yield return Play(setup);
            }

            Complete(setup);
        }
    }

    private IEnumerator JustInTimeTutorialCoroutine()
    {
        while (_jitStepsEnabled.Count > 0)
        {
            for (int i = 0; i < _jitStepsEnabled.Count; i++)
            {
                // Normally one setup is checked per frame, which spreads the cost of the
                // conditions; a forced refresh checks them without these pauses.
                if (!_ignoreDelayOnRefresh)
                    yield return null;
                // This can only be a sequence step, since this routine waits for its own steps
                // below.
                if (_currentStep is not null)
                    continue;

                BaseTutorialStepSetup setup = _jitStepsEnabled[i];
                if (!setup.IsExitCondition)
                {
                    // While tutorials are disabled the scan ends here and is tried again from the
                    // first setup on the next frame.
                    if (!PlayerProfileLocal.IsTutorialEnabled())
                        break;
                    if (!setup.IsEnterCondition)
                        continue;

                    (_isJitStepRunning, _ignoreDelayOnRefresh) = (true, false);
                    yield return Play(setup);
                    // The sequence routine waits for this flag, so it must be cleared once the
                    // step is over.
                    _isJitStepRunning = false;
                }

                Complete(setup);
                // Stepping back makes up for the removal: when index 1 is removed, the old index 2
                // moves to 1, i becomes 0 and the loop raises it to 1 again.
                _jitStepsEnabled.RemoveAt(i--);
            }

            _ignoreDelayOnRefresh = false;
            yield return null;
        }
    }

    private IEnumerator Play(BaseTutorialStepSetup setup)
    {
        LogFirstPlay(setup.StepName);

        // A level can be reached without passing the map, and its lesson can't be played without the booster.
        TopUpBoosters(setup);
        // Setting the field before the step runs makes the just-in-time scan skip its checks from
        // here on.
        BaseStep step = _currentStep = setup.GetStep();
        step.Init(_context);
        step.Helper = _tutorialStepsExecutionHelper!;
        step.Setup();
        // Subscribing before ExecuteStep starts lets the first substep's flags be published too.
        step.OnSubstepChangedEvent += RunningSubstepChanged;
        Routine routine = _stepRoutine = StartRoutine(step.ExecuteStep());
        yield return routine;

        // After a failure both callers still go on to Complete, so a failing step is recorded as
        // done and can't block the sequence.
        if (routine.Failure is not null)
            step.Abort();
        ForgetCurrentStep();
    }

    private void ForgetCurrentStep()
    {
        _currentStep?.OnSubstepChangedEvent -= RunningSubstepChanged;
        _currentStep = null;
        // With no current step this publishes false for all four flags, which gives the map,
        // popups and HUD back.
        RunningSubstepChanged();
    }

    private void Complete(BaseTutorialStepSetup setup)
    {
        // From here on IsLevelBusyWithTutorial no longer reports the level as busy with this
        // setup.
        setup.IsCompleted = true;
        Player.CompleteTutorialStep(setup.StepName);
        setup.ReleaseStepGO();
        setup.OnExit();
    }

    private void LogFirstPlay(string stepName)
    {
        // An interrupted step plays again, but this check keeps it to one funnel event per step
        // name.
        if (Player.IsNuxStepCompleted(stepName))
            return;

        Analytics.LogEvent(new FunnelEvent("nux", "tutorial", stepName));
        Player.AddNuxStepCompleted(stepName);
    }

    private void RunningSubstepChanged()
    {
        // Comparing with true turns the null of a missing step into false, so one method serves
        // both the start and the end of a step.
        IsTutorialShouldBlockNonImmediatePopupsDisplay = _currentStep?.IsBlockingNonImmediatePopupsDisplay == true;
        IsTutorialShouldBlockMapScroll = _currentStep?.IsBlockingMapScroll == true;
        IsTutorialShouldForceShowHUD = _currentStep?.IsForceShowingHUD == true;
        ShouldBeHiddenBySideOverlay = _currentStep?.ShouldBeHiddenBySideOverlay == true;
        ForceShowHudAssigned?.Invoke(IsTutorialShouldForceShowHUD);
    }

    private void ScreenChangedHandler(ScreenType screenType, IScreensController? controller, IViewPresenter? view)
    {
        if ((screenType & ScreenType.EpisodeScreen) == 0 || !IsPlaybackAllowed)
            return;

        foreach (BaseTutorialStepSetup setup in _sequenceSteps)
        {
            // This picks steps whose level comes next: stages 1 and 0 for the previous and own
            // level pass, while 1 and 1 don't, as the level is already won.
            if (!setup.IsExitCondition && _locationManager.GetLevelStage(setup.PreviousLevelUid) >= 1
                && _locationManager.GetLevelStage(setup.LevelUid) <= 0)
            {
                TopUpBoosters(setup);
            }
        }

        // Conditions may have changed while another screen was open, so the setups are checked now
        // and not one per frame.
        ForceJITStepsRefresh();
    }

    private void TopUpBoosters(BaseTutorialStepSetup setup)
    {
        IInventory inventory = _playerManager.PlayerInventory!;
        foreach (string booster in setup.RequiredBoosters)
        {
            // The constant is a level to fill up to, not a gift: a player with 1 booster gets 2,
            // and one with 3 or more gets none. Repeated calls therefore don't pile up boosters.
            if (BoostersForTutorial - inventory.GetBoosterAmount(booster) is > 0 and var missing)
                inventory.AddBooster(booster, missing);
        }
    }
}
