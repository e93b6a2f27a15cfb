using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Meta.Wallet;

namespace Tilewind.Levels.Play;

// The beginning of an attempt.
public abstract partial class LevelControllerBase
{
    /// <param name="skipLevelStartNarrative">Whether the story before the level was told already.</param>
    public virtual void RunGame(bool skipLevelStartNarrative)
    {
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
        _startingMoves = _currentMoves = level.TurnsLimit;
        _gridController.Clear(cleanupPools: false);
        await GoalPanel.FillGoalsAsync(level);
        TurnsPanel.Setup(level.TurnsLimit);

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
}
