using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Hits;

public sealed partial class SpecialTileCalculationResult
{
    // Of the booster that was planned last.
    private readonly CoordsSet _formationCoords = new();

    /// <summary>A booster for a cell, or the one planned there when that is stronger.</summary>
    public Tile GetOrCreateSpecialTile(
        Grid grid,
        Coords coords,
        TileSpeciality possibleNewSpeciality,
        params ReadOnlySpan<Match> matches)
    {
        Tile? plannedTile = GetTileToSpawn(coords);
        if (plannedTile is not null && plannedTile.Speciality.GetSpawnPriority() > possibleNewSpeciality.GetSpawnPriority())
            return plannedTile;

        // A second tile for a cell only shields its matches: the first one is placed, so no id is used up.
        int id = grid.TilesSpawnedCount;
        if (plannedTile is null)
            grid.TilesSpawnedCount++;

        Tile tile = TileFactory.CreateTile(
            id,
            TileMapper.GetBoosterAsset(possibleNewSpeciality),
            new TileOrigin(Creator.Match, grid.GetCell(coords)),
            TileKinds.None,
            parameters: null);
        PrepareFormation(tile, matches);
        return tile;
    }

    /// <summary>Plans a tile for the cell of its origin, unless one is planned there.</summary>
    public void AddTileToSpawn(Tile? tile, bool shouldVisualizeFormation)
    {
        if (tile?.Origin.Cell is not { } cell || !_tilesToSpawn.TryAdd(cell.Coords, tile) || !shouldVisualizeFormation)
            return;

        _boostFormationSourceCoords[cell.Coords] = [.. _formationCoords.AsSpan()];
        _allFormationCoords.UnionWith(_formationCoords);
    }

    private void PrepareFormation(Tile specialTile, ReadOnlySpan<Match> matches)
    {
        _formationCoords.Clear();
        foreach (Match match in matches)
        {
            if (!_immuneTiles.TryGetValue(match, out HashSet<Tile>? immuneTiles))
            {
                immuneTiles = [];
                _immuneTiles.Add(match, immuneTiles);
            }

            immuneTiles.Add(specialTile);
            if (specialTile.IsAnyOf(TileState.SupermatchProduct))
                continue;

            foreach (Coords coords in match)
                _formationCoords.Add(coords);
        }
    }
}
