/*
 * Keeps the win streak in the player's state and decides whether a level starts with the super
 * disco ball. ProcessOnLevelStart takes a snapshot of the streak, and the later level callbacks
 * work from it, because the first move may already have reset the saved count. Changes to the
 * state mark the player dirty, and CountWin and LoseStreak also pass the ball's state to the
 * account manager. The rest opens the intro, tutorial and reward modals and reloads the config
 * when it is updated.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels.Play;
using Tilewind.Levels.Stakes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Levels won in a row make the disco ball of the next level stronger.</summary>
public sealed class SdbManager : ILevelCompanion, IContextInitializable, IContextReleasable
{
    public const string SuperDiscoBallLockUid = "super_disco_ball";

    /// <summary>
    /// Config updates that touch none of these types are ignored by SetupConfigs.
    /// </summary>
    private static readonly HashSet<Type> s_requiredConfigs = [typeof(SdbConfig)];

    private IPlayerManager _playerManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IAccountManager _accountManager = null!;
    private ILockManager _lockManager = null!;
    private IGameEventManager _gameEventManager = null!;
    /// <summary>
    /// May be a null row, so it is checked with IsNull before its values are read.
    /// </summary>
    private SdbConfig _sdbConfig;
    /// <summary>
    /// The count before the level. It outlives the reset at the first move, so a win or a failed
    /// shuffle can build on it.
    /// </summary>
    private int _winCountWhenLevelStart;
    /// <summary>
    /// Whether the feature was available at the start. A win counts only then, even if the screen
    /// changes during the level.
    /// </summary>
    private bool _readyWhenLevelStart;

    public int CurrentWinCount => State?.CurrentWinCount ?? 0;

    public int LastShownScore => State?.LastShownScore ?? 0;

    /// <summary>
    /// Wins the player has not been shown yet: a count of 3 with a last shown score of 2 gives 1.
    /// </summary>
    public int DeltaScore => CurrentWinCount - LastShownScore;

    public int TotalWinsCount => _sdbConfig.IsNull() ? 0 : _sdbConfig.TotalWinsCount;

    public int SdbEffectValue => _sdbConfig.IsNull() ? 0 : _sdbConfig.SdbEffectValue;

    /// <summary>
    /// The total must be positive, or a missing config would make 0 of 0 wins count as a full
    /// streak.
    /// </summary>
    public bool SuperDiscoBallActive => TotalWinsCount > 0 && CurrentWinCount >= TotalWinsCount;

    /// <summary>Whether the current level began with the super disco ball.</summary>
    public bool SdbActiveWhenLevelStart { get; private set; }

    /// <summary>Whether the last win completed the streak.</summary>
    public bool SdbUnlockedAfterLevel { get; private set; }

    /// <summary>
    /// Depends on the snapshot from the start, so the stake stays listed after the first move has
    /// reset the count.
    /// </summary>
    public IEnumerable<LevelStake> Stakes => SdbActiveWhenLevelStart ? [new LevelStake(LevelStakeKind.SuperDiscoBall)] : [];

    private bool IsSideMap => (_screensBuilder.CurrentScreenType & ScreenType.SideMap) != 0;

    /// <summary>
    /// Read through the player each time and null while there is no player, in which case the
    /// counts are 0.
    /// </summary>
    private SdbStateProxy? State => _playerManager.Player?.SdbStateProxy;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _accountManager = context.Resolve<IAccountManager>();
        _lockManager = context.Resolve<ILockManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        SetupConfigs(context.Resolve<IConfig>(), updatedConfigs: null);
        // Removing the handler first keeps a repeated initialization from subscribing it twice.
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
    }

    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= SetupConfigs;

    public bool IsEnvironmentReady() =>
        !_sdbConfig.IsNull()
        && _sdbConfig.Enabled
        && !_lockManager.IsLocked(SuperDiscoBallLockUid, LockItemType.Social);

    /// <summary>Levels of a side map neither count nor use it up, unless they stand in for the main progression.</summary>
    public bool IsAvailableViaCurrentScreen() => !IsSideMap || IsEndOfContent();

    public bool IsEndOfContent() => IsSideMap && _gameEventManager.IsEndOfContentActive();

    public bool IsSdbAvailableInCurrentScreen() => IsAvailableViaCurrentScreen() && IsEnvironmentReady();

    public void UpdateLastShownScore()
    {
        if (State is not { } state || LastShownScore == CurrentWinCount)
            return;

        state.UpdateLastShownScore();
        _playerManager.MarkDirty(force: false);
    }

    private void SetupConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Null means a full load and passes this check, since null is not equal to false.
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        _sdbConfig = config.TryGetDefaultFromDictionary<SdbConfig>();
        // A new config may change the total, so the saved state is checked against it and marked
        // for saving if that reports a change.
        if (!_sdbConfig.IsNull() && State?.ValidateState(TotalWinsCount) == true)
            _playerManager.MarkDirty(force: false);
    }

    public void ProcessOnLevelStart()
    {
        SdbUnlockedAfterLevel = false;
        _readyWhenLevelStart = IsSdbAvailableInCurrentScreen();
        // Fixed for the whole level, so reaching the total during it does not turn the ball on
        // until the next start.
        SdbActiveWhenLevelStart = _readyWhenLevelStart && SuperDiscoBallActive;
        _winCountWhenLevelStart = CurrentWinCount;
    }

    /// <summary>Spends the super disco ball, so that it is gone even if the game is closed during the level.</summary>
    public void ProcessOnFirstMove()
    {
        if (SdbActiveWhenLevelStart)
            LoseStreak();
    }

    /// <summary>Restores what the first move took, because a failed shuffle is not the player's fault.</summary>
    public void ProcessOnShuffleFailed()
    {
        if (SdbActiveWhenLevelStart)
            CountWin(_winCountWhenLevelStart - 1);
    }

    public void ProcessOnLevelWin()
    {
        if (_readyWhenLevelStart)
            SdbUnlockedAfterLevel = CountWin(_winCountWhenLevelStart) && IsEnvironmentReady();
    }

    public void ProcessOnLevelLose()
    {
        // Only a level that began with the ball resets the streak here; one begun at 3 of 5 leaves
        // the count alone.
        if (SdbActiveWhenLevelStart)
            LoseStreak();
    }

    /// <param name="screen">Not consulted: the current screen decides.</param>
    public bool ShouldAutoShowIntro(ScreenType screen) =>
        IsSdbAvailableInCurrentScreen() && State is { IntroductionAlreadyShown: false };

    public void AutoShowIntroModal() => ShowIntroModal(ShowMode.Delayed);

    /// <param name="onHide">Runs unless the intro is closed with its primary button, which starts the event flow.</param>
    public void ShowIntroModal(ShowMode showMode, Action? onHide = null)
    {
        _modalsBuilder.ShowInfo(new SdbIntroModel(OnClosed), showMode);

        void OnClosed(bool isAccepted)
        {
            // Done whichever way the intro is closed, so that ShouldAutoShowIntro does not offer
            // it again.
            MarkIntroShown();
            if (isAccepted)
                _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventFlowRequestedEvent>());
            else
                onHide?.Invoke();
        }
    }

    public void ShowTutorialModal(Action? onHide) =>
        _modalsBuilder.ShowTutorial(new SdbTutorialModel(TotalWinsCount), ShowMode.Immediate, onHide);

    public void ShowSdbRewardModal(Action? onHide)
    {
        var modal = _modalsBuilder.CreateModalView<SdbRewardController>(ModalsType.SdbReward)!;
        // The callback has to be in place before the modal is shown.
        modal.Setup(onHide);
        modal.ShowModal();
    }

    public void MarkIntroShown()
    {
        if (State?.TryMarkIntroShown() == true)
            _playerManager.MarkDirty(force: false);
    }

    private bool CountWin(int countBefore)
    {
        if (State is not { } state)
            return false;

        // Set to the count before the win, so that DeltaScore then gives the gain still to be
        // shown.
        state.SetLastShownScore(countBefore);
        bool isJustFilled = state.IncreaseCurrentWinCount(countBefore, TotalWinsCount);
        // Has to follow the increase, since SuperDiscoBallActive is computed from the new count.
        _accountManager.SetSdbState(SuperDiscoBallActive);
        _playerManager.MarkDirty(force: false);
        return isJustFilled;
    }

    private void LoseStreak()
    {
        State?.ResetState();
        _accountManager.SetSdbState(false);
        _playerManager.MarkDirty(force: false);
    }
}
