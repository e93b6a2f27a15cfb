/*
 * Runs a level while its screen shows. OnShow loads sounds, sizes the board, fills the panels and
 * subscribes to the events of the game; OnHide undoes this. Between the two, the handlers keep the
 * move count and the boost buttons up to date, and RetryLevelAfterLose puts the saved state back
 * for another attempt. Init must have run first, since it supplies the level and the services used
 * here.
 */
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Play;

// The level while its screen shows.
public abstract partial class LevelControllerBase
{
    private static readonly string[] s_audioContexts = [Match3ResKeys.Match3SoundsContext, Match3ResKeys.Match3VoiceoverContext];

    public virtual void OnShow()
    {
        foreach (string name in s_audioContexts)
            AudioProxy.AddContext(_match3SharedResourceProvider.GetAudioContext(name));

        ILevel level = _levelHolder.level!;
        TileResources.CalculateCellSize(_gridController.RootBoardTransform.Size);
        SetupRendererContainers(level);
        _characterController.PrepareDeduri();
        // Not awaited, so the rest of the screen is shown while the goals are still being filled
        // in.
        GoalPanel.FillGoalsAsync(level).Forget();
        BackgroundImageController.Refresh();
        _boostDescriptionPanel.Preload(level);
        SuperBoostPanel.Show();
        Services.TileTickPlayer.Launch();
        Subscribe();
    }

    public virtual void OnHide()
    {
        // Read once and tested for null, because the services may have been released before the
        // screen hides. The panels belong to the screen and are cleaned up either way.
        LevelServices? services = s_services.Value;
        _boostDescriptionPanel.Hide();
        services?.SimulationPlayer.Hide();
        _tileHelpPanel.HidePanelImmediate();
        GoalPanel.Clear();

        // What still flies has no goal any more, and the sounds of its landing go too.
        GoalIconFlyAnimator.Instance.StopRoutines();
        WaypointFlyAnimator.Instance.StopRoutines();
        foreach (string name in s_audioContexts)
        {
            if (_match3SharedResourceProvider.GetAudioContext(name) is { } settings)
                AudioProxy.RemoveContext(settings);
        }

        services?.RendererContainers.ForceReleaseAllSpawned();
        SuperBoostPanel.Hide();
        services?.TileTickPlayer.Stop();
        Unsubscribe();
    }

    protected virtual void SetupRendererContainers(ILevel level) => Services.RendererContainers.SetupContainers(level);

    /// <param name="skipLevelStartNarrative">Whether the story before the level was told already.</param>
    public virtual void RunGame(bool skipLevelStartNarrative)
    {
        // Extra moves raise both counts alike, so they do not look like moves made: with 20 moves
        // and 3 boosters, both become 23. A player without an inventory gets none.
        int extraMoves = _playerManager!.PlayerInventory?.GetBoosterAmount(InventoryItems.ExtraMoveBooster) ?? 0;
        _startingMoves += extraMoves;
        _currentMoves += extraMoves;
    }

    /// <summary>How strong colour bombs are.</summary>
    public virtual void SetSuperDiscoBallValue(float value) => M3Settings.SuperDiscoBall = value;

    /// <summary>Puts the level back to how it was loaded.</summary>
    protected virtual async Task RetryLevelAfterLose()
    {
        if (_levelHolder.level is null)
        {
            QzvDebug.LogError(LogCat.Match3, "[RetryLevelAfterLose] Level has been cleared in the level holder");
            _levelHolder.level = _playerManager!.CurrentLevel;
        }

        ILevel level = _levelHolder.level!;
        // Equal counts mean that no move has been made yet.
        _startingMoves = _currentMoves = level.TurnsLimit;
        _gridController.Clear(cleanupPools: false);
        await GoalPanel.FillGoalsAsync(level);
        TurnsPanel.Setup(level.TurnsLimit);

        // Clones go into the level, so the next attempt changes the copies and the saved state
        // stays fit for a further retry. The resets below are given the level after this, with its
        // goals, grid and limit restored.
        level.Goals = _initialLevelState.Goals.Clone();
        level.Grid = _initialLevelState.Grid!.Clone();
        level.TurnsLimit = _initialLevelState.TurnsLimit;
        GameController.ResetOnRetry(level);
        Services.GoalsSystem.ResetOnRetry(level);

        // The moves of the fresh board are told in the next frame, and must not look like moves that were made.
        await Frames.Next(LifeToken);
        await GoalPanel.FillGoalsAsync(level);
        TurnsPanel.Setup(level.TurnsLimit);
        Services.SuperBoostSystem.ResetOnRetry(level);
        SuperBoostPanel.ResetOnRetry(level);
    }

    /// <summary>The result is known, though the board still moves.</summary>
    protected abstract void OnLevelResultPredicted(LevelResultPredicted message);

    protected abstract void OnLevelEnded(LevelEndedEvent message);

    /// <summary>
    /// The count is stored even if the panel is already gone when the message arrives.
    /// </summary>
    protected virtual void OnRemainingMovesChanged(RemainingMovesChanged message)
    {
        _currentMoves = message.Arg0;
        TurnsPanel.OrNull()?.Setup(message.Arg0);
    }

    /// <summary>
    /// Removes the handlers before adding them, because Init and OnShow both call this. Otherwise
    /// one message would be handled twice.
    /// </summary>
    private void Subscribe()
    {
        Unsubscribe();
        GameController.InputLocked += InputLockedHandler;
        _eventDispatcher.AddListener<RemainingMovesChanged>(OnRemainingMovesChanged);
        _eventDispatcher.AddListener<LevelResultPredicted>(OnLevelResultPredicted);
        _eventDispatcher.AddListener<LevelEndedEvent>(OnLevelEnded);
    }

    private void Unsubscribe()
    {
        GameController.InputLocked -= InputLockedHandler;
        _eventDispatcher.RemoveListener<RemainingMovesChanged>(OnRemainingMovesChanged);
        _eventDispatcher.RemoveListener<LevelResultPredicted>(OnLevelResultPredicted);
        _eventDispatcher.RemoveListener<LevelEndedEvent>(OnLevelEnded);
    }

    private void InputLockedHandler(bool isLocked) => _boostButtons.LockInput(isLocked);
}
