/*
 * Drives a TileMotionController by hand, in steps of fixed length, and checks how a tile falls,
 * waits and comes to rest. MakeMotion gives a controller that stands on a cell and falls at
 * constant speed. Cells plays the part of the board: a test blocks the way through Taken, and the
 * controller notes in Waiting which cell waits for which.
 */
using System.Numerics;
using Engine.Testing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Tests.Match3.Render.Playback;

public class TileMotionTests
{
    /// <summary>
    /// At the speed of 10 set in MakeMotion, one step moves a tile by 0.02 × 10 = 0.2 cells.
    /// </summary>
    private const float Step = 0.02f;

    private readonly Cells _cells = new();

    [Fact]
    public void A_tile_falls_along_its_path_and_rests_on_its_last_cell()
    {
        using TestStage stage = new();
        TileMotionController motion = MakeMotion(new Coords(3, 5));
        int settled = 0;
        int released = 0;
        motion.MakeFreeFallToTarget([new(3, 5), new(3, 4), new(2, 3)], new(2, 3), 7, () => settled++, _ => released++);

        Assert.Equal(MotionChange.StartedFalling, motion.Update(Step, _cells));
        // One step down from 5 gives 5 - 0.2 = 4.8. The tile already counts as being on the next
        // cell, though it has hardly left the first.
        Assert.Equal(4.8f, motion.Position.Y, 0.001f);
        Assert.Equal(new Coords(3, 4), motion.CurrentlyOnCoords);

        MotionChange last = MotionChange.None;
        // Twenty steps are enough for 4 cells, while the whole path is about 2.4 long. The loop
        // ends with the step that settles the tile, so last holds the change of that very step.
        for (int i = 0; i < 20 && settled == 0; i++)
            last = motion.Update(Step, _cells);

        Assert.Equal(MotionChange.Stopped, last);
        Assert.Equal(new Vector2(2, 3), motion.Position);
        Assert.Equal((1, 1), (settled, released));
    }

    [Fact]
    public void A_tile_waits_before_a_taken_cell_and_goes_on_two_steps_after_it_is_free()
    {
        TileMotionController motion = MakeMotion(new Coords(0, 2));
        motion.MakeFreeFallToTarget([new(0, 2), new(0, 1), new(0, 0)], new(0, 0), 7, null, null);
        _cells.Taken.Add(new Coords(0, 1));

        motion.Update(Step, _cells);
        Assert.Equal(TileTransformMode.Blocked, motion.Mode);

        _cells.Taken.Clear();
        // Two updates pass after the cell is free, and the third one reports the start of the
        // fall.
        motion.Update(Step, _cells);
        motion.Update(Step, _cells);
        Assert.Equal(MotionChange.StartedFalling, motion.Update(Step, _cells));
    }

    [Theory]
    [InlineData("placed")]
    [InlineData("released")]
    [InlineData("swapped")]
    [InlineData("sent on")]
    public void A_waiting_tile_that_is_taken_out_of_its_fall_waits_no_longer(string how)
    {
        TileMotionController motion = MakeMotion(new Coords(0, 2));
        motion.MakeFreeFallToTarget([new(0, 2), new(0, 1)], new(0, 1), 7, null, null);
        _cells.Taken.Add(new Coords(0, 1));
        motion.Update(Step, _cells);
        // Makes sure that the tile is really waiting, as otherwise the empty list at the end would
        // prove nothing.
        Assert.Single(_cells.Waiting);

        // No update follows the chosen call, so the call itself has to remove the entry. The
        // default arm is the case "sent on", which gives the tile a new path while it still waits.
        Action takeOut = how switch
        {
            "placed" => () => motion.SetPosAndFreeze(new Vector2(4, 4)),
            "released" => motion.Clean,
            "swapped" => motion.HandleSwapStart,
            _ => () => motion.MakeFreeFallToTarget([new(0, 1), new(0, 0)], new(0, 0), 7, null, null),
        };
        takeOut();

        Assert.Empty(_cells.Waiting);
    }

    [Fact]
    public void A_fall_to_the_cell_that_a_tile_stands_on_ends_at_once()
    {
        TileMotionController motion = MakeMotion(new Coords(1, 1));
        bool isSettled = false;
        // The path has one cell, which is both start and target, so there is no distance to cover
        // and the first update is enough to settle.
        motion.MakeFreeFallToTarget([new(1, 1)], new(1, 1), 7, () => isSettled = true, null);

        motion.Update(Step, _cells);

        Assert.True(isSettled);
    }

    private static TileMotionController MakeMotion(Coords start)
    {
        TileMotionController motion = new(new View());
        // The starting speed equals the highest speed, so there is no acceleration and positions
        // can be worked out from the number of steps. The minus sign means downwards.
        motion.ApplySettings(new M3Settings
        {
            TileFallingSettings =
                new TileFallingSettings { StartFallingSpeed = -10, MaxFallingSpeed = -10, TimeToReachMaxSpeed = 1 },
        });
        motion.SetPosAndFreeze(start.ToEngineVector2());
        return motion;
    }

    private sealed class View : IPositionUpdatable
    {
        public void UpdatePositionDependentProperties()
        {
        }
    }

    private sealed class Cells : ITickPlayerProxy
    {
        public HashSet<Coords> Taken { get; } = [];

        public Dictionary<Coords, Coords> Waiting { get; } = [];

        public bool Occupied(Coords coords) => Taken.Contains(coords);

        public bool CoordsAreBlocked(Coords coords) => false;

        public bool TryMoveTo(int tileId, Coords coords) => true;

        public void RemoveFromWaitingCoords(Coords coords) => Waiting.Remove(coords);

        /// <summary>
        /// Add throws when the cell is already a key, so a tile that registers twice without being
        /// removed in between fails the test.
        /// </summary>
        public void AddToWaitingCoords(Coords coords, Coords waitingForCoords) => Waiting.Add(coords, waitingForCoords);

        public bool IsWaitingForCoords(Coords coords, Coords waitingForCoords) => false;
    }
}
