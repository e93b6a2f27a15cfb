using Tilewind.App.Logging;

namespace Tilewind.Match3.Evaluation;

/// <summary>Results of many automatic plays of a level, each under its name.</summary>
public sealed class Match3Statistics(PickLogic pickLogic)
{
    private const string WinResultType = "IsWin";

    private readonly Dictionary<string, List<int>> _resultsDict = [];
    private readonly Dictionary<string, List<string>> _replayDict = [];
    private readonly Dictionary<string, Dictionary<int, List<float>>> _assistSystemValues = [];
    private readonly Dictionary<string, bool> _isGoalResultFlagsDict = [];
    private readonly Dictionary<string, int> _ceilingsDict = [];
    private readonly Dictionary<string, float> _lossReasons = [];
    private readonly Dictionary<int, int> _runToInitialMatchCountMap = [];

    public PickLogic PickLogic { get; } = pickLogic;

    public int NonGoalTargetMoves { get; set; }

    public int ShuffleCount { get; set; }

    public int ShuffleFailedCount { get; set; }

    public int NoPossibleMovesAfterShuffleCount { get; set; }

    /// <summary>Texts about goals whose counts did not add up.</summary>
    public List<string> GoalDeSyncStrList { get; } = [];

    public IEnumerable<string> ResultTypes => _resultsDict.Keys;

    public IEnumerable<string> AssistSystemResultTypes => _assistSystemValues.Keys;

    public IEnumerable<string> ReplaySystemResultTypes => _replayDict.Keys;

    public IEnumerable<string> GoalResultTypes => _resultsDict.Keys.Where(IsGoal);

    /// <summary>Adds the number of one run; whether it belongs to a goal is what the last call said.</summary>
    public void Add(string resultType, int number, bool isGoal)
    {
        GetOrAdd(_resultsDict, resultType).Add(number);
        _isGoalResultFlagsDict[resultType] = isGoal;
    }

    public void Add(string resultType, string replay) => GetOrAdd(_replayDict, resultType).Add(replay);

    public void Add(string resultType, int simulationRunIndex, float assistValue) =>
        GetOrAdd(GetOrAdd(_assistSystemValues, resultType), simulationRunIndex).Add(assistValue);

    public void AddLossReason(string lossReason) =>
        _lossReasons[lossReason] = _lossReasons.GetValueOrDefault(lossReason) + 1;

    /// <summary>Sets the number from which a run counts. Adding a second ceiling for the same result type throws.</summary>
    public void AddCeiling(string resultType, int number) => _ceilingsDict.Add(resultType, number);

    public void AddInitialMatchesForRun(int runIndex, int matchesCount) =>
        _runToInitialMatchCountMap[runIndex] = matchesCount;

    /// <summary>Adds the numbers of other runs. Nothing else is merged.</summary>
    public void Merge(Match3Statistics other)
    {
        foreach ((string resultType, List<int> numbers) in other._resultsDict)
            GetOrAdd(_resultsDict, resultType).AddRange(numbers);
    }

    public List<int>? GetResults(string resultType) => _resultsDict.GetValueOrDefault(resultType);

    public Dictionary<int, List<float>>? GetAssistSystemResults(string resultType) =>
        _assistSystemValues.GetValueOrDefault(resultType);

    public List<string>? GetReplaySystemResults(string resultType) => _replayDict.GetValueOrDefault(resultType);

    public override string ToString() => string.Concat(_resultsDict.Select(result =>
        $"{result.Key}{(IsGoal(result.Key) ? "(Goal)" : "")} : "
        + $"[ {string.Concat(result.Value.Select(number => $"{number} "))}]\n"));

    private static TValue GetOrAdd<TKey, TValue>(Dictionary<TKey, TValue> values, TKey key)
        where TKey : notnull
        where TValue : new()
    {
        if (!values.TryGetValue(key, out TValue? value))
            values[key] = value = new TValue();

        return value;
    }

    private bool IsGoal(string resultType) => _isGoalResultFlagsDict.GetValueOrDefault(resultType);

    /// <summary>Returns the distance between the averages for each result type that both have, from 0 (equal) to 1.</summary>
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

    /// <summary>Lists each reason for a loss with its share of all losses.</summary>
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

    /// <summary>
    /// The runs that reached every ceiling, or -1 when there is none; a run without a number has not reached it.
    /// </summary>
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

    /// <summary>Returns the sample standard deviation, or NaN for a single result.</summary>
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
