using Tilewind.App.Logging;

namespace Tilewind.Meta.Royale;

/// <summary>Draws how many of a round's simulated players are left after a step.</summary>
/// <param name="uid">Names the event in error messages.</param>
/// <param name="ranges">One for each step. The maximum is exclusive, except in the last.</param>
internal sealed class RoyalePlayersDraw(string uid, IReadOnlyList<(int Min, int Max)> ranges, int prizePoolSize)
{
    /// <summary>How far the number of winners may stray from the one that the spending suggests.</summary>
    private const int WinnersSpread = 2;

    private readonly Random _random = new(RandomSeeds.Next());

    /// <summary>Returns one winner's coins. Halves round to the even number.</summary>
    public int ShareOf(int winners) => (int)MathF.Round(prizePoolSize / (float)winners);

    /// <param name="step">Counts from 0.</param>
    /// <param name="playersBefore">The result is never above it.</param>
    /// <param name="returnToPlayer">The share, in coins, that the last step aims at.</param>
    public int GetPlayersLeftForStep(int step, int playersBefore, int returnToPlayer)
    {
        if (ranges.Count == 0)
        {
            QzvDebug.LogError(LogCat.General, $"StepPlayersRangesLength is 0 for {uid}");
            return 0;
        }

        int last = ranges.Count - 1;
        if (step < 0)
            QzvDebug.LogError(LogCat.General, $"Step can not be negative for {uid}");
        else if (step > last)
            QzvDebug.LogError(LogCat.General, $"Step can not be greater than {last} for {uid}");

        step = Math.Clamp(step, 0, last);
        int max = Math.Min(ranges[step].Max, playersBefore);
        int min = Math.Min(ranges[step].Min, max);
        if (step < last)
            return _random.Next(min, max);

        int winners = FindNearestPlayersNumber(returnToPlayer);
        return Math.Clamp(_random.Next(winners - WinnersSpread, winners + WinnersSpread + 1), min, max);
    }

    /// <summary>Of two counts that are equally near, the smaller wins.</summary>
    private int FindNearestPlayersNumber(int share) =>
        Enumerable.Range(1, Math.Max(1, ranges[^1].Max)).MinBy(winners => Math.Abs((long)ShareOf(winners) - share));
}
