namespace Tilewind.Meta.Leaderboards;

/// <summary>The rows of one leaderboard in order, with an index by uid. A uid occurs at most once.</summary>
public sealed class FilteredScoresData
{
    private readonly List<Score> _scores = [];
    private readonly Dictionary<string, int> _scoreIndexes = [];

    /// <summary>The position of the last own row that was added, or -1. It survives <see cref="Clear"/>.</summary>
    public int UserPosition { get; set; } = -1;

    /// <summary>The trophies of the last own row that was added, or -1. They survive <see cref="Clear"/>.</summary>
    public int UserTrophies { get; set; } = -1;

    /// <summary>A fetch of this leaderboard is under way.</summary>
    public bool Loading { get; set; }

    public int ScoresCount => _scores.Count;

    public bool IsOnlyOwn => _scores is [{ IsOwnPlayer: true }];

    public Score this[int index] => _scores[index];

    public IReadOnlyList<Score> GetScores() => _scores;

    /// <summary>Appends a row, unless its uid is listed already.</summary>
    public void Add(Score score)
    {
        if (!_scoreIndexes.TryAdd(score.Uid, _scores.Count))
            return;

        _scores.Add(score);
        if (score.IsOwnPlayer)
            (UserPosition, UserTrophies) = (score.Position, score.Trophies);
    }

    public void Replace(Score score, int index)
    {
        _scores[index] = score;
        _scoreIndexes[score.Uid] = index;
    }

    public void Clear()
    {
        _scores.Clear();
        _scoreIndexes.Clear();
    }

    /// <summary>Returns a copy that is not loading.</summary>
    public FilteredScoresData Clone()
    {
        var clone = new FilteredScoresData { UserPosition = UserPosition, UserTrophies = UserTrophies };
        clone._scores.AddRange(_scores);
        clone.RebuildIndex();
        return clone;
    }

    /// <summary>Returns the row of a uid, or an empty row without trophies.</summary>
    public Score GetTrophies(string? uid) => FindPlayerInScoresWithIndex(uid, out _) ?? default;

    /// <summary>Returns the row of a uid and its index, or null and -1.</summary>
    public Score? FindPlayerInScoresWithIndex(string? uid, out int index)
    {
        index = _scoreIndexes.GetValueOrDefault(uid ?? "", -1);
        return index < 0 ? null : _scores[index];
    }

    /// <summary>Returns the first own row and its index, or null and -1.</summary>
    public Score? FindOwnScore(out int index)
    {
        index = _scores.FindIndex(static score => score.IsOwnPlayer);
        return index < 0 ? null : _scores[index];
    }

    /// <summary>Moves a row; a target past the end appends it.</summary>
    public void MoveFromTo(int from, int to)
    {
        Score score = _scores[from];
        _scores.RemoveAt(from);
        _scores.Insert(Math.Min(to, _scores.Count), score);
        RebuildIndex();
    }

    /// <summary>Sorts the rows. Equal rows keep their order.</summary>
    public void SortScores(Comparison<Score> comparison)
    {
        Score[] sorted = [.. _scores.Order(Comparer<Score>.Create(comparison))];
        _scores.Clear();
        _scores.AddRange(sorted);
        RebuildIndex();
    }

    public override string ToString() =>
        $"Score count {ScoresCount} UserPosition: {UserPosition} UserTrophies: {UserTrophies} Loading: {Loading}";

    private void RebuildIndex()
    {
        for (int i = 0; i < _scores.Count; i++)
            _scoreIndexes[_scores[i].Uid] = i;
    }
}
