/*
 * Checks that an action gives up its cells, so that an action queued behind it can end too. The
 * theory picks a factory by index, so each case gets an action of its own, and puts an
 * ActionSyncCoords on the second cell after it. The queue is then stepped together with the stage
 * until it is empty.
 */
using Engine.Testing;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Tests.Match3.Render.Playback;

public class ActionPlaybackTests
{
    private static readonly Coords s_first = new(0, 0);
    private static readonly Coords s_second = new(1, 0);

    // Each takes or holds its cells in a way of its own.
    private static readonly Func<Match3ActionBase>[] s_actions =
    [
        static () => new CellTaker(),
        static () => MakeRoundTrip(),
    ];

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Cells_are_free_for_what_comes_next(int index)
    {
        using TestStage stage = new();
        Grid grid = Boards.Of("..");
        grid.Put(s_first, TileAsset.Gondola);
        ActionPlayback playback = new();
        playback.Add([s_actions[index](), new ActionSyncCoords([s_second])]);

        // The limit of 200 frames turns a queue that never empties into a failed assertion instead
        // of an endless loop.
        for (int frame = 0; frame < 200 && !playback.IsEmpty; frame++)
        {
            playback.Step(grid, FakeBoard.Make(hasViews: true));
            stage.Step();
            playback.RemoveFinished();
        }

        Assert.True(playback.IsEmpty);
        Assert.Empty(stage.Errors);
    }

    private static ActionMoveGondola MakeRoundTrip()
    {
        // The ride goes to the second cell, back to the first and to the second again, so its path
        // enters the same cells more than once.
        ActionMoveGondola ride = new(new GondolaStep(0, s_first, s_second, s_second), hitWaitParams: null, fastSpeed: false);
        ride.AppendToPath(new GondolaStep(0, s_second, s_first, s_second) { Orientation = 180 });
        ride.AppendToPath(new GondolaStep(0, s_first, s_second, s_second));
        return ride;
    }

    /// <summary>Has no cell before it starts.</summary>
    private sealed class CellTaker : Match3ActionBase
    {
        public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
        {
            // The cell is taken and given back within one call, so before execution there is
            // nothing that a queue could read from AffectedCoords.
            AffectedCoords.Add(s_first);
            ReleaseAllCoords();
        }
    }
}
