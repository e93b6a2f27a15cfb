/*
 * Makes one move on a level page of the gallery with the mouse. The test shows the page, waits
 * until input is open, takes a possible swap from the match search and drags from one cell to the
 * other, with PlaceOf turning cells into screen points. The move counts if exactly one fewer is
 * left.
 */
using System.Numerics;
using Engine.Content;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Gallery;
using Tilewind.Levels;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Desktop.Tests;

public class LevelPageTests
{
    [Fact]
    public void A_level_is_played_with_the_mouse()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        BuiltInContent.Folder = content;
        Task showing = LevelPage.ShowAsync("plain", StageLevels.LoadConfig(), seed: null);
        // The task is polled while the stage steps, as awaiting it would stop the frames. A load
        // that fails never meets the condition, so the assertion reports it.
        Assert.True(stage.StepUntil(() => showing.IsCompletedSuccessfully && FindGame(stage) is { IsInputLocked: false }));

        GameController game = FindGame(stage)!;
        stage.Step();
        int moves = game.RemainingMoves;
        var possible = new PossibleMoveSet();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(game.Grid!, possible);
        // Possible moves can also be other inputs than swaps, so those are filtered out. First
        // throws if the board offers no swap.
        CoordsPair swap = possible.Select(static move => move.ToPlayerInput()).OfType<PlayerInputSwap>().First().CoordsPair;
        stage.Drag(PlaceOf(game, swap.FirstCoords), PlaceOf(game, swap.SecondCoords));
        Assert.True(stage.StepUntil(() => !game.IsInputLocked, maxFrames: 3000));
        Assert.Equal(moves - 1, game.RemainingMoves);
    }

    /// <summary>
    /// Gives null until a level exists, which the wait relies on, and also finds a game that is not
    /// active yet.
    /// </summary>
    private static GameController? FindGame(TestStage stage) => stage.Loop.Roots
        .Select(static root => root.SceneObject.GetInChildren<GameController>(includeInactive: true))
        .FirstOrDefault(static game => game is not null);

    private static Vector2 PlaceOf(GameController game, Coords cell)
    {
        var board = (UiRect)game.GridController.Transform;
        // Cell positions count from the corner of the board's rect, so its Min is added before the
        // point is turned into a screen position.
        return board.ToScreen(board.Rect.Min + game.GridController.ToLocalPosition(cell));
    }
}
