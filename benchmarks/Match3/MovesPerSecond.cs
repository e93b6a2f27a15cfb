using Tilewind.Match3.Simulation;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Simulates random moves on plain boards of 9 by 9 cells and six colours, on one core.</summary>
public sealed class MovesPerSecond : IBenchmark
{
    private const int MovesOfARun = 200;

    public string Name => "moves-per-second";

    public double Measure(bool isShort)
    {
        int moveCount = isShort ? 10 : MovesOfARun;
        return moveCount * 1e6 / Fastest.Microseconds(() => Play(moveCount), isShort);
    }

    private static void Play(int moveCount)
    {
        int seed = 1;
        RandomGame game = new(new RandomLevel(seed, []), seed);
        for (int i = 0; i < moveCount; i++)
        {
            if (game.PlayMove() is null or { Result: SimulationResult.SuccessShuffleLose })
                game = new RandomGame(new RandomLevel(++seed, []), seed);
        }
    }
}
