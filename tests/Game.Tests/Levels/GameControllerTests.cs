/*
 * Plays whole moves on a play stage and checks what the game controller makes of them: the
 * outcome, the locks, the remaining moves and which cells may be used. Most tests drag the same
 * pair of cells and then play the board out, since the results are settled only once the move has
 * run its course. The tests for concurrent input and for lessons call the controller directly
 * instead.
 */
using Tilewind.Levels;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Tests.Levels;

public class GameControllerTests
{
    private static readonly PlayerInputSwap s_move = new(new CoordsPair(new Coords(2, 2), new Coords(3, 2)));

    /// <summary>
    /// One move cannot bring 99 greens, so the single turn runs out. With a goal of 3 the same last
    /// move wins, as a reached goal goes before spent turns, and with 5 turns the level ends
    /// although moves are left.
    /// </summary>
    [Theory]
    [InlineData(1, 99, LevelOutcome.OutOfMoves)]
    [InlineData(1, 3, LevelOutcome.Win)]
    [InlineData(5, 3, LevelOutcome.Win)]
    public void The_deciding_move_ends_the_level(int turnsLimit, int greens, LevelOutcome outcome)
    {
        using var play = new PlayStage(turnsLimit: turnsLimit, greens: greens);
        play.Drag(new(2, 2), new(3, 2));
        play.PlayOut();
        Assert.Equal((outcome, true, true), (play.Outcome, play.Game.GameEnded, play.Game.IsInputLocked));
    }

    [Fact]
    public void A_dead_board_ends_the_level_once_the_tuk_tuk_has_driven_off()
    {
        using var play = new PlayStage(rows: ["11314", "25332", "34234"]);
        play.Place(new(0, 0), TileAsset.TukTuk);
        Tile tukTuk = play.Game.Grid!.GetCell(Coords.Zero)!.Tile!;
        // The parameters give the vehicle a colour and a count of 3; the level may be called dead
        // only after it has left, which is why the outcome is read after PlayOut.
        tukTuk.SetParam(TileParamEnum.TukTukColor, (int)TileKinds.Green);
        tukTuk.SetParam(TileParamEnum.TukTukCount, 3);

        play.Drag(new(2, 2), new(3, 2));
        play.PlayOut();
        Assert.Equal(LevelOutcome.ShuffleFailed, play.Outcome);
    }

    [Fact]
    public void Bonus_time_is_announced_over_the_board()
    {
        using var play = new PlayStage(greens: 3);
        // No overlay on the canvas yields null, which compares as false, so the check works before
        // the effect exists and after it has gone.
        var isShown = () => play.Stage.Canvas.GetInChildren<OverlayEffect>()?.Animator!.Enabled == true;
        play.Drag(new(2, 2), new(3, 2));
        Assert.True(play.Stage.StepUntil(isShown));

        play.PlayOut();
        Assert.False(isShown());
    }

    [Fact]
    public void Only_one_move_plays_at_a_time()
    {
        using var play = new PlayStage();
        Task<SimulationResult> first = play.Game.PlayerInputAsync(s_move);
        Task<SimulationResult> second = play.Game.PlayerInputAsync(s_move);
        // The second input is refused at once while the first is still pending, so its result can
        // be read without stepping the stage.
        Assert.Equal(SimulationResult.Fail, second.GetAwaiter().GetResult());

        play.PlayOut();
        // Read only after PlayOut: before that the task is unfinished, and waiting for it would
        // block the thread that has to step the stage.
        Assert.Equal(SimulationResult.Success, first.GetAwaiter().GetResult());
        Assert.Equal(PlayStage.TurnsLimit - 1, play.Game.RemainingMoves);
    }

    [Fact]
    public void All_extra_moves_come_along_and_more_reopen_play()
    {
        using var play = new PlayStage(extraMoves: 3, turnsLimit: 1);
        // The limit of 1 and the 3 extra moves make 4, and the inventory is emptied of them. Two
        // more then give 6 remaining and 5 added.
        Assert.Equal((4, 3), (play.Game.RemainingMoves, play.Game.ExtraMovesAdded));
        Assert.False(play.Inventory.HasBooster("extra_move"));
        Assert.True(play.Game.AddExtraMoves(2));
        Assert.Equal((6, 5), (play.Game.RemainingMoves, play.Game.ExtraMovesAdded));

        // Cuts the 6 remaining moves to one, so that a single drag ends the level.
        play.Game.DebugSetOneMoveLeft();
        play.Drag(new(2, 2), new(3, 2));
        play.PlayOut();
        // Adding zero moves is refused and the game stays ended; adding 5 to the 0 left reopens it
        // and unlocks input.
        Assert.False(play.Game.AddExtraMoves(0));
        Assert.True(play.Game.GameEnded);
        Assert.True(play.Game.AddExtraMoves(5));
        Assert.Equal((5, false, false), (play.Game.RemainingMoves, play.Game.GameEnded, play.Game.IsInputLocked));
    }

    [Fact]
    public void A_lesson_leaves_only_its_cells()
    {
        using var play = new PlayStage();
        Coords first = new(2, 2);
        Coords second = new(3, 2);
        play.Game.AllowedToMoveTiles.AddRange([first, second]);
        Assert.True(play.Game.AreTilesAllowedToSwap(first, second));
        // Both cells of a swap must be on the list, and (2, 3) is not. A tap is refused even on a
        // listed cell, while a booster may still be used there.
        Assert.False(play.Game.AreTilesAllowedToSwap(first, new Coords(2, 3)));
        Assert.False(play.Game.IsTileAllowedToTap(first));
        Assert.True(play.Game.IsAllowedToUseBooster(first));
    }
}
