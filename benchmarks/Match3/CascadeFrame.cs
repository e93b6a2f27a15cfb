/*
 * Plays the same swap of a colour bomb and a bomb in several rounds, each from a restarted board,
 * and times each step until the board is at rest. A round yields its 99th percentile, and the
 * lowest of the rounds is the result, as other work on the machine disturbs that one least.
 */
using System.Diagnostics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Benchmarks.Match3;

/// <summary>
/// Measures the 99th percentile of the frame time while a colour bomb turns a whole colour into bombs, without drawing.
/// </summary>
public sealed class CascadeFrame : IBenchmark
{
    private const int Seed = 7;
    private const int Rounds = 6;
    private const double SlowestShare = 0.99;

    public string Name => "cascade-frame-ms";

    public double Measure(bool isShort)
    {
        using var played = new PlayedBoard("plain", Seed);
        double best = double.MaxValue;
        for (int round = 0; round < (isShort ? 1 : Rounds); round++)
        {
            // The first round uses the board as it was just made; later ones must undo the cascade
            // before.
            if (round > 0)
                played.Restart();

            long allocated = GC.GetTotalAllocatedBytes();
            List<double> frames = PlayCascade(played);
            allocated = GC.GetTotalAllocatedBytes() - allocated;
            int collections = GC.CollectionCount(2);
            // Needs the sorted list: of 151 frames it takes index 148, the third slowest.
            best = Math.Min(best, frames[(int)((frames.Count - 1) * SlowestShare)]);
            if (!isShort)
            {
                Console.WriteLine(
                    $"{Name}: {frames.Count} frames, slowest {frames[^1]:0.00}, {allocated / 1024} KB, "
                    + $"{collections} full collections");
            }
        }

        return best;
    }

    private static List<double> PlayCascade(PlayedBoard played)
    {
        Coords left = new(2, 3);
        Coords right = new(3, 3);
        played.Board.Place(left, TileAsset.ColorBomb);
        played.Board.Place(right, TileAsset.Bomb);
        played.Board.Play(new PlayerInputSwap(new CoordsPair(left, right)));

        List<double> frames = [];
        // The step comes before the check, so there is at least one frame and the caller can index
        // the list.
        do
        {
            long start = Stopwatch.GetTimestamp();
            played.Stage.Step();
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        while (!played.IsAtRest);

        // The caller relies on this order for the percentile and for the slowest frame, which is
        // last.
        frames.Sort();
        return frames;
    }
}
