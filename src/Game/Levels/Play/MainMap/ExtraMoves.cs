/*
 * Handles a grant of moves in one pass: OnAdded has Continue add them and animate the turns panel,
 * then counts a purchase if there was one, schedules the boosters and reports the grant. Continue
 * can also be called alone, for moves without boosters or a report. What has to outlast a single
 * grant is kept in the PlayAttempt that the caller passes in, so the same attempt must be passed
 * throughout.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Adds moves to a level, as a gift during play or after it has run out of them.</summary>
internal sealed class ExtraMoves(IContext context)
{
    /// <summary>
    /// These services are resolved while the object is constructed, so the context must already
    /// hold them by then.
    /// </summary>
    private readonly GameController _gameController = context.Resolve<GameController>();
    private readonly TurnsPanelController _turnsPanel = context.Resolve<TurnsPanelController>();
    private readonly TileRevealer _tileRevealer = context.Resolve<TileRevealer>();
    private readonly M3Settings _settings = context.Resolve<M3Settings>();
    private readonly GoalsSystem _goalsSystem = context.Resolve<GoalsSystem>();
    private readonly ILevelAnalyticsReporter _levelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>();

    public void OnAdded(MoreMovesAddedEvent message, PlayAttempt attempt)
    {
        // Arg0 is the number of moves, Arg1 the booster list, Arg2 what MovesBought reports, and
        // Arg3 decides whether the grant counts as bought.
        int moves = message.Arg0;
        Continue(moves, attempt);
        if (message.Arg3)
        {
            attempt.PurchasePlus5Counter++;
            _levelAnalyticsReporter.MovesBought(message.Arg2);
        }

        PlaceBoosters(message.Arg1);
        _levelAnalyticsReporter.RegisterMovesAdded(RandomSystem.GetRandomGenerationValues(), moves);
    }

    public void Continue(int moves, PlayAttempt attempt)
    {
        AudioProxy.PlaySound("Trade");
        // Both values are read before AddExtraMoves, which changes the number of moves and may
        // change whether the game is over.
        int movesBefore = _gameController.RemainingMoves;
        bool wasOver = _gameController.GameEnded;
        if (_gameController.AddExtraMoves(moves))
            _turnsPanel.AnimateNewMoves(moves, movesBefore, hasHaptics: true);

        // A gift at the start of a level makes it longer, not easier.
        if (!wasOver)
            return;

        AssistParams.AimAtWinningLevel = true;
        // Only the first continuation after running out is recorded; a second one finds a value
        // here and leaves it.
        attempt.ProgressAchievedWhenMovesBought ??= _goalsSystem.ProgressAchieved;
    }

    /// <summary>Places the boosters that come with extra moves.</summary>
    /// <param name="boosterUids">As in "bomb,propeller+bomb".</param>
    private void PlaceBoosters(string? boosterUids)
    {
        List<AutoBoostInstance> boosters =
            [.. OfferRewards.Split(boosterUids).Select(static uid => new AutoBoostInstance(uid))];
        if (boosters.Count == 0)
            return;

        Rx.Invoke(_settings.InitialBoosterSpawnDelay, _ =>
        {
            // The level can be left during the delay, so the controller and the grid are checked
            // when the delay is over, not when it starts.
            if (_gameController.IsAlive() && _gameController.Grid is { } grid)
                _gameController.StartCoroutine(_tileRevealer.SettleExtraBoosters(grid, boosters, false, false, false));
        });
    }
}
