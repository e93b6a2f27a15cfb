using Tilewind.Core.Routines;
using Tilewind.Match3.Model;

namespace Tilewind.Levels.Goals;

public sealed partial class GoalResourcesPanel
{
    private readonly List<Coords> _pendingEventCells = [];
    private Coords _lastSpawnPosition;

    /// <summary>Waits for all pieces of a match and shows their number in its middle.</summary>
    private void CollectEventScore(Coords coords, int sameTileCount, string? gameEventUid)
    {
        _pendingEventCells.Add(coords);
        if (_pendingEventCells.Count < sameTileCount || !_gameEventHandler.IsAlive())
            return;

        Coords middle = _pendingEventCells[_pendingEventCells.Count / 2];
        _pendingEventCells.Clear();

        // Two numbers in one place would cover each other.
        float delay = middle.Equals(_lastSpawnPosition) ? _settings.CollectEventTileDelay : 0;
        _lastSpawnPosition = middle;
        int count = Math.Max(1, sameTileCount);
        if (delay > 0)
            Rx.Invoke(delay, _ => _gameEventHandler.OrNull()?.OnGameEventScoreCollected(gameEventUid ?? "", middle, count));
        else
            _gameEventHandler.OnGameEventScoreCollected(gameEventUid ?? "", middle, count);
    }
}
