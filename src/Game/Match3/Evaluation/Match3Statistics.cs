namespace Tilewind.Match3.Evaluation;

/// <summary>Results of many automatic plays of a level, each under its name.</summary>
public sealed partial class Match3Statistics(PickLogic pickLogic)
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

    /// <summary>Says from which number on a run counts; a second ceiling for the same results is an error.</summary>
    public void AddCeiling(string resultType, int number) => _ceilingsDict.Add(resultType, number);

    public void AddInitialMatchesForRun(int runIndex, int matchesCount) =>
        _runToInitialMatchCountMap[runIndex] = matchesCount;

    /// <summary>Takes over the numbers of other runs, and nothing else.</summary>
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
        $"{result.Key}{(IsGoal(result.Key) ? "(Goal)" : "")} : [ {string.Concat(result.Value.Select(number => $"{number} "))}]\n"));

    private static TValue GetOrAdd<TKey, TValue>(Dictionary<TKey, TValue> values, TKey key)
        where TKey : notnull
        where TValue : new()
    {
        if (!values.TryGetValue(key, out TValue? value))
            values[key] = value = new TValue();

        return value;
    }

    private bool IsGoal(string resultType) => _isGoalResultFlagsDict.GetValueOrDefault(resultType);
}
