using System.Collections;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.GameEvents;

/// <summary>The number of labels that each running event puts into one level.</summary>
public sealed class GameEventMatch3LabelCounters : IEnumerable<(string EventUid, int Count)>
{
    private readonly List<(string EventUid, int Count)> _counters = [];

    private GameEventMatch3LabelCounters()
    {
    }

    public bool HasAny => _counters.Exists(static counter => counter.Count >= 1);

    /// <summary>Draws the counts. A level that has reached its final stage counts only for side maps.</summary>
    public static GameEventMatch3LabelCounters Build(LevelState levelState, IEnumerable<GameEventBase> events)
    {
        bool isFinished = LevelHelper.ReachedFinalStage(levelState);
        var counters = new GameEventMatch3LabelCounters();

        // Queries over tuples aren't precompiled, and this runs in a frame that is seen.
        foreach (GameEventBase gameEvent in events)
        {
            if (!isFinished || gameEvent.GameplayType.IsSideMap())
                counters._counters.Add((gameEvent.Uid, gameEvent.GenerateScore(Stage.Good)));
        }

        return counters;
    }

    public IEnumerator<(string EventUid, int Count)> GetEnumerator() => _counters.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
