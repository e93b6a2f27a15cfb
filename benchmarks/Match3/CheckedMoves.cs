/*
 * Spreads random games over the mechanics by seed and returns the counted moves per second. The
 * first seeds give each mechanic a game of its own, and later seeds combine two. Faults are
 * gathered over the whole run and thrown together at the end, so one bad seed does not hide the
 * others.
 */
using System.Diagnostics;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Random play on boards of every mechanic, alone and in pairs; fails when a move leaves an unsound board.</summary>
public sealed class CheckedMoves : IBenchmark
{
    private const int MovesOfAGame = 40;
    private const int MovesOfAShortGame = 10;
    private const int MovesToPlay = 1_000_000;

    public string Name => "checked-moves-per-second";

    public double Measure(bool isShort)
    {
        int mechanicCount = Mechanics.All.Count;
        int movesOfAGame = isShort ? MovesOfAShortGame : MovesOfAGame;
        int moveCount = 0;
        List<string> faults = [];
        long start = Stopwatch.GetTimestamp();

        for (int seed = 1; isShort ? seed <= mechanicCount : moveCount < MovesToPlay; seed++)
        {
            Mechanic mechanic = Mechanics.All[seed % mechanicCount];
            // Works from left to right: with 10 mechanics, seed 23 takes index 3 above and 23 / 10
            // * 31 % 10 = 2 here. Both may be the same index, as for seed 11.
            Mechanic other = Mechanics.All[seed / mechanicCount * 31 % mechanicCount];
            moveCount += Play(seed <= mechanicCount ? [mechanic] : [mechanic, other], seed, movesOfAGame, faults);
        }

        if (faults.Count > 0)
            throw new InvalidOperationException(string.Join("\n\n", faults));

        return moveCount / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static int Play(Mechanic[] mechanics, int seed, int mostMoves, List<string> faults)
    {
        CheckedGame game = new(mechanics, seed);
        // Seeds ending in 1 and 2 are replayed, which covers both an odd seed and an even one,
        // since CheckedGame plays these differently.
        game.Play(mostMoves, keepsHashes: seed % 10 is 1 or 2);

        if (game.Fault is { } fault)
            faults.Add(fault);
        else if (game.Hashes.Count > 0 && !IsRepeated(game, mechanics, seed, mostMoves))
            faults.Add($"{string.Join("+", mechanics.Select(mechanic => mechanic.Name))}, seed {seed}: not the same twice");

        return game.MoveCount;
    }

    private static bool IsRepeated(CheckedGame game, Mechanic[] mechanics, int seed, int mostMoves)
    {
        CheckedGame again = new(mechanics, seed);
        again.Play(mostMoves, keepsHashes: true);
        return again.Hashes.SequenceEqual(game.Hashes);
    }
}
