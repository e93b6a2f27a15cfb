using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Turns matches into hits on their cells and on those beside them.</summary>
internal sealed class MatchHits
{
    private readonly Dictionary<Match, int> _matchesHitSourceUid = new(5);

    // All hits of one step share it, so that a goal can show how many came together.
    private readonly Dictionary<TileKinds, CoordsSet> _sameTileSetMatch = [];

    private int _matchHitSourceUid;

    /// <param name="plan">The boosters that form, which the hits spare.</param>
    /// <param name="isInputMatch">Whether the player made the matches.</param>
    public Queue AddSimpleMatchesToQueue(
        Grid grid,
        MatchSet matches,
        SpecialTileCalculationResult plan,
        bool isInputMatch)
    {
        DamageSource damageSource = isInputMatch ? DamageSource.InputMatch : DamageSource.AutoMatch;
        Queue queue = new("AddSimpleMatchesToQueue");
        foreach (CoordsSet coords in _sameTileSetMatch.Values)
            coords.Clear();

        foreach (Match match in matches)
            AddMatch(queue, grid, match, plan.GetImmuneTilesForMatch(match), damageSource);

        _matchesHitSourceUid.Clear();
        return queue;
    }

    private void AddMatch(Queue queue, Grid grid, Match match, HashSet<Tile>? immuneTiles, DamageSource damageSource)
    {
        // Every hit of the match holds this very list, which is full before the first one lands.
        List<int> matchIds = new(match.Length);
        int hitSourceUid = GetMatchHitSourceUid(match);

        foreach (Coords coords in match)
        {
            if (!grid.TryGetCell(coords, out Cell? cell))
                continue;

            Tile? tile = cell.Tile;
            if (tile is not null && !TileHits.IsUnderIceOrChain(tile))
                AddToSameTiles(tile.Kind, coords);

            Hit<Cell> hit = new(cell, damageSource)
            {
                ImmuneTiles = immuneTiles,
                SourceKind = tile?.Kind ?? TileKinds.None,
                MatchIds = matchIds,
                SameTileMatchSet = _sameTileSetMatch,
            };
            queue.AppendHit(0, hit);

            if (tile is null)
                continue;

            CardinalDirections shape = match.GetMatchAdjacentShape(coords);
            if (hit.GetAdjacentHits(tile, grid, damageSource, shape, hitSourceUid) is { } adjacentHits)
            {
                foreach (Hit<Cell> adjacentHit in adjacentHits)
                    queue.AppendHit(0, adjacentHit);
            }

            if (tile.IsNoneOf(TileState.ZeroGravity))
                matchIds.Add(tile.Id);
        }
    }

    private void AddToSameTiles(TileKinds kind, Coords coords)
    {
        if (!_sameTileSetMatch.TryGetValue(kind, out CoordsSet? sameTiles))
        {
            sameTiles = new CoordsSet();
            _sameTileSetMatch.Add(kind, sameTiles);
        }

        sameTiles.Add(coords);
    }

    // Crossing matches count as one cause, so that a tile beside both is hit once.
    private int GetMatchHitSourceUid(Match match)
    {
        foreach ((Match other, int uid) in _matchesHitSourceUid)
        {
            if (other != match && other.AnyOverlap(match))
                return uid;
        }

        int newUid = _matchHitSourceUid++;
        _matchesHitSourceUid[match] = newUid;
        return newUid;
    }
}
