/*
 * Turns debugging commands and the skip of a won level's end into calls on the level controller,
 * the game controller and the player's inventory. A forced result is predicted before the level is
 * ended with it, unless a win finds that the attempt already has its result. The other commands
 * change goals, moves or boosters, open an offer or read replay data, and do not call for the end
 * of the level themselves.
 */
using Engine.Devices;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Debug;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Episodes;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Forces what a level does, for developers and for players who skip the end of a won level.</summary>
internal sealed class LevelForcing(LevelController levelController, MoreMovesOffers offers, IContext context) : IForceWinLosable
{
    private readonly GameController _gameController = context.Resolve<GameController>();
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();

    /// <summary>
    /// With the result already received, booking is skipped, so companions and episode tasks are
    /// not told of the same win twice.
    /// </summary>
    public void ForceWin()
    {
        // Skipping the end of a won level still pays everything for the win.
        if (!levelController.Attempt.ResultReceived)
            BookForcedWin();

        levelController.EndLevel(LevelOutcome.Win);
    }

    public void ForceLose()
    {
        context.Resolve<TileController>().ForceFinishReveal();
        levelController.Predict(LevelOutcome.Lose);
        levelController.EndLevel(LevelOutcome.Lose);
    }

    public void CollectGoals()
    {
        // The panel and the game controller are told separately, so both calls are needed to keep
        // the display in step with the game.
        context.Resolve<GoalResourcesPanel>().SetAllGoalsFinished();
        _gameController.DebugCompleteGoals();
    }

    public void GetReplayData() => Clipboard.Text = context.Resolve<ILevelAnalyticsReporter>().GetReplayData();

    public void SetOneMove() => _gameController.DebugSetOneMoveLeft();

    public void SetCustomMoves(int moves) => _gameController.DebugSetMovesLeft(moves);

    public void ShowOutOfMoves() => offers.OfferMoreMoves(LevelOutcome.OutOfMoves, skipBanner: false);

    /// <summary>
    /// Needs a current level. The list is new, so callers may change it without touching the
    /// config.
    /// </summary>
    public List<string> GetEligibleBoosters() => [.. _playerManager.CurrentLevel!.Config.TrueEligibleBoosts()];

    public void SetCustomBoosterAmount(string boosterUid, int count)
    {
        // The count is handed over as an addition, not as a new total.
        _playerManager.PlayerInventory!.AddBooster(boosterUid, count);
        BoosterBoughtEvent message = _eventDispatcher.GetMessage<BoosterBoughtEvent>();
        message.Set(boosterUid);
        message.isEnalbedAutoActivateBoosterMode = true;
        _eventDispatcher.TriggerEvent(message);
    }

    private void BookForcedWin()
    {
        foreach (ILevelCompanion companion in levelController.Companions.All)
            companion.HandleDebugWin();

        context.Resolve<TileController>().ForceFinishReveal();
        ScreenType screen = context.Resolve<IScreensManager>().GetCurrentScreenType();
        context.Resolve<IEpisodeTaskManager>().HandleDebugWin(screen, _gameController.Level!);
        // Without debug tools the comparison with true turns null into false.
        levelController.Predict(LevelOutcome.Win, DebugHooks.Tools?.RecordsForcedWins == true);
    }
}
