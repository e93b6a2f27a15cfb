/*
 * Chooses the moves of a few seeded games once, then replays them on fresh boards many times and
 * reckons the speed from the fastest run. ChooseMoves and Play must start from the same state, so
 * both use the seeds from 1 up and reset the shared RandomSystem right before the moves.
 */
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Simulates random moves on plain boards of 9 by 9 cells and six colours, on one core.</summary>
public sealed class MovesPerSecond : IBenchmark
{
    private const int GameCount = 10;
    private const int MovesOfAGame = 20;
    private const int RunCount = 400;

    public string Name => "moves-per-second";

    public double Measure(bool isShort)
    {
        // The same seeds allow the same moves, so the search for moves stays out of the measured time.
        List<IPlayerInput>[] games = [.. Enumerable.Range(1, isShort ? 1 : GameCount).Select(ChooseMoves)];
        RandomGame[] played = new RandomGame[games.Length];
        double fastest = double.MaxValue;

        for (int run = 0; run < (isShort ? 1 : RunCount); run++)
        {
            // Playing changes the boards, so each run needs new ones, made outside the measured
            // time.
            for (int i = 0; i < games.Length; i++)
                played[i] = Start(i + 1);

            fastest = Math.Min(fastest, Fastest.Microseconds(() => Play(games, played), isShort: true));
        }

        // 200 moves in 4,000 microseconds give 50,000 a second.
        return games.Sum(moves => moves.Count) * 1e6 / fastest;
    }

    private static RandomGame Start(int seed) => new(new RandomLevel(seed, []), seed);

    private static List<IPlayerInput> ChooseMoves(int seed)
    {
        RandomGame game = Start(seed);
        List<IPlayerInput> moves = [];
        RandomSystem.Reset((uint)seed);
        while (moves.Count < MovesOfAGame && game.PlayMove() is not null)
            moves.Add(game.LastInput!);

        return moves;
    }

    private static void Play(List<IPlayerInput>[] games, RandomGame[] played)
    {
        for (int i = 0; i < games.Length; i++)
        {
            // Starting the other games has used the shared generator since this one was set up.
            RandomSystem.Reset((uint)(i + 1));
            foreach (IPlayerInput move in games[i])
            {
                // A recorded move that fails means that the replay has left the recorded game.
                if (played[i].Play(move).Result == SimulationResult.Fail)
                    throw new InvalidOperationException($"{move} was possible before");
            }
        }
    }
}
