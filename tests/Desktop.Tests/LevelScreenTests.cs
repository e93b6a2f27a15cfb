/*
 * Plays the same level three times in one game and checks that rounds do not pile up objects. A
 * round starts the level, makes one swap, sends an exit as the end message and waits for the map
 * before it counts the objects. FindBoard and Swap do the searching and the mouse input, and
 * _started collects the level names from the start messages.
 */
using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Play;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class LevelScreenTests
{
    private readonly List<string> _started = [];

    [Fact]
    public void Levels_are_played_one_after_the_other()
    {
        using var game = new GameRun();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        var messages = game.Resolve<IEventDispatcher>();
        messages.AddListener<LevelStarted>(OnLevelStarted);
        var levels = game.Resolve<LevelStarter>();
        int[] objects = new int[3];
        for (int round = 0; round < objects.Length; round++)
        {
            levels.StartLevel("level1");
            Assert.True(game.WaitForScreen(ScreenType.LevelScreen), string.Join("\n", game.Stage.Errors));
            GameController board = FindBoard(game);
            Assert.True(game.Stage.StepUntil(() => !board.IsInputLocked), "play never opens");
            int moves = board.RemainingMoves;
            Swap(game, board);
            // Input can still be open just after the swap, so the drop in moves is awaited too.
            // Together they mean that the move is over.
            Assert.True(game.Stage.StepUntil(() => !board.IsInputLocked && board.RemainingMoves == moves - 1));

            LevelEndedEvent end = messages.GetMessage<LevelEndedEvent>();
            end.LevelOutcome = LevelOutcome.Exit;
            messages.TriggerEvent(end);
            Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
            // Gives the closed level a second to be cleared away before the objects are counted.
            game.Stage.Run(1);
            objects[round] = game.ObjectCount;
        }

        // The first round is left out of the comparison, since it may create things that are kept
        // for later. From then on the count has to stay the same.
        Assert.Equal(objects[1], objects[2]);
        Assert.Equal(["level1", "level1", "level1"], _started);
        Assert.True(game.Stage.Errors.Count == 0, string.Join("\n", game.Stage.Errors));
    }

    private void OnLevelStarted(LevelStarted message) => _started.Add(message.Arg0);

    internal static GameController FindBoard(GameRun game) => game.Stage.Loop.Roots
        .Select(static root => root.SceneObject.GetInChildren<GameController>())
        .First(static board => board is not null)!;

    /// <summary>
    /// Plays the first possible move, so the board has to be open for input and offer at least one.
    /// The frame between move and release lets the board see the drag while the button is still
    /// down.
    /// </summary>
    internal static void Swap(GameRun game, GameController board)
    {
        var moves = new PossibleMoveSet();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(board.Grid!, moves);
        Vector2 from = PlaceOf(board, moves[0].FirstCell.Coords);
        Vector2 to = PlaceOf(board, moves[0].SecondCell.Coords);
        game.Stage.Send(InputEvent.Press(from));
        game.Stage.Send(InputEvent.Move(to));
        game.Stage.Step();
        game.Stage.Send(InputEvent.Release(to));
    }

    private static Vector2 PlaceOf(GameController board, Coords cell)
    {
        var grid = (UiRect)board.GridController.Transform;
        // The cell's position is measured from the corner of the grid's rect, hence the added Min.
        return grid.ToScreen(grid.Rect.Min + board.GridController.ToLocalPosition(cell));
    }
}
