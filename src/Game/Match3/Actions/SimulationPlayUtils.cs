using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions;

/// <summary>Helpers for the actions that remove tiles from the visible board.</summary>
public static class SimulationPlayUtils
{
    private static readonly ProcessValue<CoordsSet> s_removedTiles = ProcessValue<CoordsSet>.MadeBy(static () => new CoordsSet());

    /// <summary>The cells from which the playback of the move has removed tiles.</summary>
    public static IReadOnlyCollection<Coords> RemovedTiles => s_removedTiles.Value;

    public static void AddTileToRemoval(Coords coords) => s_removedTiles.Value.Add(coords);

    public static void ClearDebugInfo() => s_removedTiles.Value.Clear();

    /// <summary>Whether the shown board no longer has the tile that an action wants to change.</summary>
    public static bool CheckTileForRemoval(Tile? tile, Coords coords) => tile is null;
}
