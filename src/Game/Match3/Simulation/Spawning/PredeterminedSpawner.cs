/*
 * Keeps the fixed tiles of one spawner cell as ready-made tiles on a stack. Refill builds them,
 * and CreateTileFor hands them out one at a time until HasAnyTileToSpawn is false.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>The fixed tiles that one spawner cell gives before any random one.</summary>
public sealed class PredeterminedSpawner(SpawnerSettings spawnerSettings)
{
    /// <summary>
    /// Null until a Refill finds a configured list.
    /// </summary>
    private Stack<Tile>? _tilesToSpawn;

    /// <summary>Recreates all fixed tiles. The first to spawn has the highest id.</summary>
    public void Refill(Grid grid)
    {
        if (spawnerSettings.FixedTilesToPreSpawn is not { } fixedTiles)
            return;

        _tilesToSpawn ??= new Stack<Tile>();
        _tilesToSpawn.Clear();
        // Runs backwards because a stack reverses the order: for two A and one B, B is pushed
        // first and the pops give A, A, B.
        for (int i = fixedTiles.Count - 1; i >= 0; i--)
        {
            for (int j = 0; j < fixedTiles[i].Count; j++)
            {
                if (Create(grid, fixedTiles[i]) is { } tile)
                    _tilesToSpawn.Push(tile);
            }
        }
    }

    public bool HasAnyTileToSpawn() => _tilesToSpawn is { Count: > 0 };

    public Tile? CreateTileFor(TileOrigin origin)
    {
        if (_tilesToSpawn is null || !_tilesToSpawn.TryPop(out Tile? tile))
            return null;

        // Refill cannot know the final origin, so it is set on release.
        tile.Origin = origin;
        return tile;
    }

    private static Tile? Create(Grid grid, PreSpawnedTile settings) => settings.Speciality switch
    {
        TileSpeciality.None => Create(grid, TileAsset.Simple, settings.TileKind),
        TileSpeciality.DropItem => Create(grid, TileAsset.DropItem, TileKinds.None),
        _ => null,
    };

    private static Tile Create(Grid grid, TileAsset asset, TileKinds kind) =>
        TileFactory.CreateTile(grid.TilesSpawnedCount++, asset, TileOrigin.Default, kind, null);
}
