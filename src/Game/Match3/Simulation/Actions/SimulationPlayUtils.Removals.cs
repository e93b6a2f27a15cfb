using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

public static partial class SimulationPlayUtils
{
    private static readonly ProcessValue<CoordsSet> s_removedTiles = ProcessValue<CoordsSet>.MadeBy(static () => new CoordsSet());

    /// <summary>Where the playback of a move has taken tiles off the board.</summary>
    public static IReadOnlyCollection<Coords> RemovedTiles => s_removedTiles.Value;

    public static void AddTileToRemoval(Coords coords) => s_removedTiles.Value.Add(coords);

    public static void ClearDebugInfo() => s_removedTiles.Value.Clear();
}
