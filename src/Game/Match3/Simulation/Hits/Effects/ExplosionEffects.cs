using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>Bombs and blasts that hit an area.</summary>
internal static class ExplosionEffects
{
    private const int BlastDelay = 1;

    /// <summary>The explosion of a bomb, ring by ring from its middle.</summary>
    /// <param name="radius">The square's radius in cells; below 1 only the four neighbours are reached.</param>
    /// <param name="otherCell">The second of two bombs that explode together.</param>
    public static Queue PopSquareClearer(
        SimulationContext context,
        Cell targetCell,
        float radius,
        HitWaitParams? hitWaitParams = null,
        Cell? otherCell = null)
    {
        Queue queue = new("PopSquareClearer");
        int id = EffectIds.Next();
        bool isFromColorBomb = hitWaitParams?.DamageSource is DamageSource.MultiBomb or DamageSource.RemoveColorTiles;
        DamageSource source = isFromColorBomb ? DamageSource.MultiBomb : DamageSource.Bomb;
        int hitSourceUid = isFromColorBomb ? hitWaitParams!.HitSourceUid : id;
        BombInfo info = new(id, isFromColorBomb);

        bool isPlus = radius is >= 0 and < 1;
        int reach = isPlus ? 1 : (int)MathF.Floor(radius);
        List<Coords> damageArea = [targetCell.Coords];
        if (otherCell is not null)
            damageArea.Add(otherCell.Coords);

        for (int distance = 0; distance <= reach; distance++)
        {
            foreach (Coords coords in GetRing(targetCell.Coords, distance, withCorners: !isPlus))
            {
                damageArea.Add(coords);
                if (context.Grid.TryGetCell(coords, out Cell? cell))
                    queue.AppendHit(0, new Hit<Cell>(cell, source) { HitSourceUid = hitSourceUid, BoostInfo = info });
            }
        }

        TileKinds kind = targetCell.Tile?.Kind ?? TileKinds.None;
        context.Handler.AddAction(new ActionBomb(id, targetCell.Coords, reach, kind, damageArea, hitWaitParams));
        return queue;
    }

    /// <summary>A blast that reaches every cell, the near ones first.</summary>
    public static Queue DynamiteBlastAllTiles(SimulationContext context, Cell sourceCell)
    {
        Queue queue = new("DynamiteAllTiles");
        WhirlpoolInfo info = new(EffectIds.Next(), waveIndex: 0);

        List<Cell> cells = context.Grid.Cells.FindAll(cell => cell.GetMainCellReference(out _) != sourceCell);
        SortByDistance(cells, sourceCell.Coords);
        foreach (Cell cell in cells)
        {
            queue.AppendHit(
                BlastDelay,
                new Hit<Cell>(cell, DamageSource.Dynamite) { HitSourceUid = info.WhirlpoolId, BoostInfo = info });
        }

        context.Handler.AddAction(new ActionDynamiteBlast(
            info.WhirlpoolId,
            cells.ConvertAll(static cell => cell.Coords),
            sourceCell.Coords));
        return queue;
    }

    /// <summary>Hits every tile that a whirlpool could.</summary>
    public static Queue AlmostEmptyRemoveAllTiles(Grid grid)
    {
        Queue queue = new("AlmostEmptyRemoveAllTiles");
        foreach (Cell cell in grid.Cells)
        {
            if (cell.HasTile()
                && !cell.HasMultiSizeCellReferenceWithCellOverlay()
                && DamageSource.Whirlpool.CanDamage(cell.Tile.AllowedDamageSource))
                queue.AppendHit(0, new Hit<Cell>(cell, DamageSource.Bomb));
        }

        return queue;
    }

    /// <summary>Sorts cells by distance, and row by row at the same one, so that the order depends on the board alone.</summary>
    public static void SortByDistance(List<Cell> cells, Coords center) => cells.Sort((a, b) =>
    {
        int byDistance = (a.Coords - center).SqrMagnitude.CompareTo((b.Coords - center).SqrMagnitude);
        return byDistance != 0 ? byDistance : a.Coords.CompareTo(b.Coords);
    });

    /// <summary>The border of a square, column by column from below.</summary>
    private static IEnumerable<Coords> GetRing(Coords center, int distance, bool withCorners)
    {
        for (int x = -distance; x <= distance; x++)
        {
            bool isSide = Math.Abs(x) == distance;
            for (int y = -distance; y <= distance; y += isSide ? 1 : 2 * distance)
            {
                bool isCorner = isSide && Math.Abs(y) == distance && distance > 0;
                if (withCorners || !isCorner)
                    yield return new Coords(center.X + x, center.Y + y);
            }
        }
    }
}
