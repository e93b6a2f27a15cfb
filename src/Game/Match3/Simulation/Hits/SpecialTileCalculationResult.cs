using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>The boosters that a sub-turn's matches form, with their cells and source tiles.</summary>
public sealed class SpecialTileCalculationResult : PoolableObject<SpecialTileCalculationResult>
{
    private readonly OrderedDictionary<Coords, Tile> _tilesToSpawn = [];
    private readonly OrderedDictionary<Coords, List<Coords>> _boostFormationSourceCoords = [];
    private readonly CoordsSet _allFormationCoords = new();
    private readonly Dictionary<Match, HashSet<Tile>> _immuneTiles = [];
    private readonly HashSet<Match> _cornerMatchesHashes = [];

    // The cells that form the most recently planned booster.
    private readonly CoordsSet _formationCoords = new();

    public OrderedDictionary<Coords, Tile>.KeyCollection CoordsToSpawn => _tilesToSpawn.Keys;

    public bool IsEmpty() => _tilesToSpawn.Count == 0;

    public Tile? GetTileToSpawn(Coords coords) => _tilesToSpawn.GetValueOrDefault(coords);

    /// <summary>The cells whose tiles become the booster of a cell.</summary>
    public List<Coords>? GetFormationCoords(Coords coord) => _boostFormationSourceCoords.GetValueOrDefault(coord);

    public bool HashFormationCoord(Coords coords) => _allFormationCoords.Contains(coords);

    /// <summary>The cell of the booster that a tile becomes part of, or the tile's own.</summary>
    public Coords GetSourceCoordIfAny(Coords coords)
    {
        foreach ((Coords target, List<Coords> formation) in _boostFormationSourceCoords)
        {
            if (formation.Contains(coords))
                return target;
        }

        return coords;
    }

    /// <summary>The boosters that a match forms, which its own hits spare.</summary>
    public HashSet<Tile>? GetImmuneTilesForMatch(Match match) => _immuneTiles.GetValueOrDefault(match);

    /// <summary>The boosters that form and the tiles they form from, all of which a combination spares.</summary>
    public HashSet<Tile> GetTilesImmuneToSpecial(Grid grid)
    {
        HashSet<Tile> immuneTiles = [];
        foreach ((Match match, HashSet<Tile> boosters) in _immuneTiles)
        {
            foreach (Coords coords in match)
            {
                if (grid.TryGetCell(coords, out Cell? cell) && cell.HasTile())
                    immuneTiles.Add(cell.Tile);
            }

            immuneTiles.UnionWith(boosters);
        }

        return immuneTiles;
    }

    public void AddCornerMatch(Match match) => _cornerMatchesHashes.Add(match);

    public bool ContainsCornerMatch(Match match) => _cornerMatchesHashes.Contains(match);

    public void Release()
    {
        _tilesToSpawn.Clear();
        _boostFormationSourceCoords.Clear();
        _immuneTiles.Clear();
        _allFormationCoords.Clear();
        _cornerMatchesHashes.Clear();
        StaticPool.Push(this);
    }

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
