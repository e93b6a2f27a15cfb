using Tilewind.App.Logging;

namespace Tilewind.Match3.Evaluation;

public sealed partial class Match3Statistics
{
    /// <summary>For each kind of result that both have, how far apart the averages are: 0 for equal ones, 1 at most.</summary>
    public static List<float> CompareByAverage(
        IEnumerable<string> resultTypes,
        Match3Statistics first,
        Match3Statistics second)
    {
        List<float> differences = [];
        foreach (string resultType in resultTypes)
        {
            if (first.GetResults(resultType) is not { } firstNumbers || second.GetResults(resultType) is not { } secondNumbers)
                continue;

            float a = GetAverage(firstNumbers);
            float b = GetAverage(secondNumbers);
            differences.Add(a == b ? 0 : Math.Abs((a - b) / Math.Max(a, b)));
        }

        return differences;
    }

    public int Count(string resultType) => GetResults(resultType)?.Count ?? 0;

    public int ResultsSum(string resultType) => GetResults(resultType)?.Sum() ?? 0;

    public int GetWinsCount() => ResultsSum(WinResultType);

    public int MaxCount() => _resultsDict.Values.Select(static numbers => numbers.Count).DefaultIfEmpty().Max();

    /// <summary>Each reason with its share of all losses.</summary>
    public string GetLossReasonString()
    {
        float losses = _lossReasons.Values.Sum();
        return string.Join(
            ' ',
            _lossReasons.Select(reason => $"{reason.Key}={(int)MathF.Round(reason.Value * 100 / losses)}%"));
    }

    public int CountEqualOrGreaterThenCeiling(string resultType) => _ceilingsDict.TryGetValue(resultType, out int ceiling)
        ? GetResults(resultType)?.Count(number => number >= ceiling) ?? 0
        : 0;

    /// <summary>The runs that reached every ceiling, or -1 when there is none; a run without a number has not reached it.</summary>
    public int CountAllEqualOrGreaterThenCeiling()
    {
        if (_ceilingsDict.Count == 0)
            return -1;

        int runs = _resultsDict.Values.FirstOrDefault()?.Count ?? 0;
        return Enumerable.Range(0, runs).Count(run => _ceilingsDict.All(ceiling => HasReached(ceiling.Key, ceiling.Value, run)));
    }

    /// <summary>The number that the given share of the runs does not exceed.</summary>
    public int GetThresholdForRatio(string resultType, float ratio)
    {
        if (GetResults(resultType) is not { } numbers)
            return 0;

        int place = Math.Max((int)MathF.Round(numbers.Count * ratio), 1);
        if (place <= numbers.Count)
            return numbers.Order().ElementAt(place - 1);

        QzvDebug.LogError(LogCat.Match3, "Not enough results to find threshold");
        return -1;
    }

    /// <summary>The deviation of a sample; not a number for a single result.</summary>
    public float GetStandardDeviation(string resultType)
    {
        if (GetResults(resultType) is not { } numbers)
            return 0;

        float average = GetAverage(numbers);
        return MathF.Sqrt(numbers.Sum(number => (number - average) * (number - average)) / (numbers.Count - 1));
    }

    /// <summary>The matches with which the earliest run began.</summary>
    public (int RunIndex, int MatchesCount)? GetFirstOccurrenceOfInitialMatches()
    {
        if (_runToInitialMatchCountMap.Count == 0)
            return null;

        int firstRun = _runToInitialMatchCountMap.Keys.Min();
        return (firstRun, _runToInitialMatchCountMap[firstRun]);
    }

    private static float GetAverage(List<int> numbers) => numbers.Count == 0 ? 0 : (float)numbers.Average();

    private bool HasReached(string resultType, int ceiling, int run) =>
        GetResults(resultType) is { } numbers && run < numbers.Count && numbers[run] >= ceiling;
}
