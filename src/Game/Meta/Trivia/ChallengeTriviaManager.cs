using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Trivia;

/// <summary>Won levels earn the player the right to challenge somebody to a quiz.</summary>
public sealed class ChallengeTriviaManager : IContextInitializable
{
    private const string ChallengeTriviaLockUid = "challenge_trivia";

    private IPlayerManager _playerManager = null!;
    private ILockManager _lockManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private ChallengeConfig _config;

    public int CurrentWinCount => State?.CurrentWinCount ?? 0;

    public int LastShownScore => State?.LastShownScore ?? 0;

    /// <summary>The wins that the player has not seen counted.</summary>
    public int DeltaScore => CurrentWinCount - LastShownScore;

    public int LastShownScoreWhenLevelStart { get; private set; }

    /// <summary>The wins that earn a challenge.</summary>
    public int TotalWinsCount => _config.TotalWinsCount;

    /// <summary>No challenge is running.</summary>
    public bool ReachedMaxActiveChallengesLimit => _config.MaxActiveChallenges <= 0;

    private ChallengeTriviaStateProxy? State => _playerManager.Player?.ChallengeTriviaStateProxy;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _lockManager = context.Resolve<ILockManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _config = context.Resolve<IConfig>().TryGetDefaultFromDictionary<ChallengeConfig>();
    }

    public bool IsEnvironmentReady() =>
        _config.Enabled && !_lockManager.IsLocked(ChallengeTriviaLockUid, LockItemType.Social);

    public void ProcessOnLevelStart() => LastShownScoreWhenLevelStart = LastShownScore;

    /// <summary>True when the win has earned a challenge.</summary>
    public bool ProcessOnLevelWin(ILevel level, Stage stage)
    {
        if (!IsAvailableViaCurrentScreen() || !IsEnvironmentReady() || State is not { } state)
            return false;

        bool isEarned = state.IncreaseCurrentWinCount(state.CurrentWinCount, TotalWinsCount);
        if (isEarned)
            state.SetLastShownScore(TotalWinsCount);

        _playerManager.MarkDirty(force: false);
        return isEarned;
    }

    /// <summary>The player has seen how many wins count.</summary>
    public void UpdateLastShownScore()
    {
        if (State is not { } state || state.LastShownScore == state.CurrentWinCount)
            return;

        state.UpdateLastShownScore();
        _playerManager.MarkDirty(force: false);
    }

    /// <summary>False when there is no globe to show.</summary>
    public bool TryShowGlobeModal() => false;

    public void TryShowChallengeModalFromAction()
    {
        // There are no challenges to list.
    }

    /// <summary>The levels of events do not count.</summary>
    private bool IsAvailableViaCurrentScreen() => (_screensBuilder.CurrentScreenType & ScreenType.SideMap) == 0;

    public bool IsChallengeTriviaEnabled => false;

    public bool IsWigglesOnSocialChatLocked => true;

    /// <summary>Returns whether a modal opens.</summary>
    public bool TryShowChallengeTriviaModal(Transform floatingTextAnchor, ShowMode showMode, Action? onIntroCancelled) => false;
}
