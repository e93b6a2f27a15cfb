using Tilewind.Core.Components;

namespace Tilewind.Levels.SideMap;

/// <summary>The stops on an event's map. After the last stop the trail starts again with the following rounds.</summary>
public sealed class SideMapTrail : QzvComponent
{
    [Authored]
    internal List<SideMapStop> _stops = [];

    /// <param name="currentRound">Counted from 0.</param>
    public void Show(int currentRound)
    {
        int first = currentRound - (currentRound % _stops.Count);
        for (int i = 0; i < _stops.Count; i++)
            _stops[i].Show(first + i, currentRound);
    }
}
