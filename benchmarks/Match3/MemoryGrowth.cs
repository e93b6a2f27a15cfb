/*
 * Plays one board in eight equal parts, notes the managed memory after each and returns the growth
 * from the end of the fourth part to the end of the eighth, in percent. The first half lets caches
 * fill, so that they do not count as growth.
 */
using Engine.Scene;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Measures how much memory grows during the second half of thousands of moves.</summary>
internal static class MemoryGrowth
{
    private const int Seed = 3;
    private const int Parts = 8;
    private const int MovesInPart = 500;

    // A figure of nothing would say that nothing was measured.
    private const double LeastPercent = 0.001;

    public static double Measure(string name, bool isShort, bool isEndless)
    {
        using var played = new PlayedBoard("boosters", Seed, isEndless);
        var random = new Random(Seed);
        List<long> memory = [];
        int levels = 1;
        for (int part = 1; part <= Parts; part++)
        {
            for (int move = 0; move < (isShort ? 1 : MovesInPart); move++)
            {
                // No move is left, so the level starts again and the move is made there.
                if (!played.Board.PlayAnyMove(random))
                {
                    played.Restart();
                    levels++;
                    played.Board.PlayAnyMove(random);
                }

                played.PlayOut();
            }

            // Errors that the stage has gathered would otherwise count as growth.
            played.Stage.ForgetErrors();
            memory.Add(GC.GetTotalMemory(forceFullCollection: true));
            int objects = Count(played.Stage.Canvas.Transform);
            if (!isShort)
                Console.WriteLine($"{name}: part {part}, level {levels}, {memory[^1] / 1024} KB, {objects} objects");
        }

        long half = memory[(Parts / 2) - 1];
        // From 200 MB to 210 MB gives 5; memory that shrinks gives LeastPercent.
        return Math.Max(LeastPercent, 100.0 * (memory[^1] - half) / half);
    }

    private static int Count(Transform root) => 1 + root.Children.Sum(Count);
}
