/*
 * Lets developer tools push a level into a chosen state through the same paths as real play.
 * ForceWin and ForceLose settle the result first and then go through EndLevel, so its guard
 * against a second ending holds for them too. The other methods change moves, goals or boosters in
 * place and leave the level running.
 */
using Engine.Devices;
using Tilewind.Debug;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Levels.Play.MainMap;

// For developers: any state of the level at once.
public partial class LevelController : IForceWinLosable
{
    public virtual void ForceWin()
    {
        // Skipping the end of a won level still pays everything for the win.
        if (!ResultReceived)
            BookForcedWin();

        EndLevel(LevelOutcome.Win);
    }

    public virtual void ForceLose()
    {
        // The reveal is finished first, so that the loss does not meet a board that is still
        // appearing.
        TileController.ForceFinishReveal();
        Predict(LevelOutcome.Lose);
        EndLevel(LevelOutcome.Lose);
    }

    public virtual void CollectGoals()
    {
        GoalPanel.SetAllGoalsFinished();
        GameController.DebugCompleteGoals();
    }

    public virtual void GetReplayData() => Clipboard.Text = _levelAnalyticsReporter.GetReplayData();

    public virtual void SetOneMove() => GameController.DebugSetOneMoveLeft();

    public virtual void SetCustomMoves(int moves) => GameController.DebugSetMovesLeft(moves);

    public virtual void ShowOutOfMoves() => OfferMoreMoves(LevelOutcome.OutOfMoves, skipBanner: false);

    public virtual List<string> GetEligibleBoosters() => [.. _playerManager!.CurrentLevel!.Config.TrueEligibleBoosts()];

    public virtual void SetCustomBoosterAmount(string boosterUid, int count)
    {
        // The inventory changes before the message goes out, so that listeners already find the
        // new amount.
        _playerManager!.PlayerInventory!.AddBooster(boosterUid, count);
        BoosterBoughtEvent message = _eventDispatcher.GetMessage<BoosterBoughtEvent>();
        message.Set(boosterUid);
        message.isEnalbedAutoActivateBoosterMode = true;
        _eventDispatcher.TriggerEvent(message);
    }

    /// <summary>Lets the board fall without a loss.</summary>
    public void DebugPlayFallGridAnimation() => LetBoardFall(isDebug: true);

    private void BookForcedWin()
    {
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.HandleDebugWin());
        // These managers take part only if the level allows it, and each may be absent.
        if (ProcessNonGameEventManagers)
        {
            RaceEventMatch3Manager?.HandleDebugWin();
            RoyaleEventMatch3Manager?.HandleDebugWin();
            TeamCoopEventMatch3Manager?.HandleDebugWin();
        }

        TileController.ForceFinishReveal();
        _episodeTaskManager.HandleDebugWin(_screensManager.GetCurrentScreenType(), _levelHolder.level!);
        // Without developer tools the comparison with true yields false, so the second argument is
        // true only if tools are attached and ask for it.
        Predict(LevelOutcome.Win, DebugHooks.Tools?.RecordsForcedWins == true);
    }
}
