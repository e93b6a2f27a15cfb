/*
 * Moves a two-cell tile step by step along a path from PathFactory. TryApplyAdjacentDamage puts a
 * hit from a targeting mechanic back in the queue as a Gondola hit; other hits go through
 * FindTrack and, if the cell ahead is free, Move. Move shifts the tile on the grid, updates its
 * size and angle, reports the step and, at the flag, reduces the goal and kills the tile.
 * CheckApplicability uses the same path to refuse boosters on a blocked or finished gondola.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>Moves one cell along its canal at every hit, and is collected when its bow touches the flag.</summary>
public sealed class GondolaTile(TileSeed seed) : Tile(seed, TileSpeciality.Gondola)
{
    /// <summary>The gondola covers two cells, so it needs two more ahead of its own.</summary>
    public const int GondolaMinPathLength = 2;

    public bool IsGondolaReached => GetParam(TileParamEnum.GondolaReached) > 0;

    public override bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid)
    {
        if (IsUnderChainIceOrSand() || IsNoneOf(TileState.GondolaMod))
            return true;

        return !IsGondolaReached && !IsGondolaBlocked(cell, grid);
    }

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (hitContext.HitWaitParams.DamageSource.IsAnyOf(DamageSource.TargetingMechanics))
        {
            // Returning true marks the hit as taken although the gondola hasn't moved yet.
            simulationContext.CellsToDamageQueue.AppendHit(delay: 1, PassOn(hitContext));
            return true;
        }

        // track[1] becomes the new main cell and track[2] the cell ahead of it, which must be
        // free. Its main cell is asked, so a large tile that merely covers it blocks too.
        if (FindTrack(hitContext.MainCell, simulationContext.Grid) is not { } track
            || !simulationContext.Grid.TryGetCell(track[1], out Cell? next)
            || !simulationContext.Grid.TryGetCell(track[2], out Cell? goal)
            || goal.GetMainCellReference(out _).HasTile())
            return false;

        Move(simulationContext, hitContext, next, goal);
        return true;
    }

    /// <summary>
    /// False also when there is no path or the goal cell is off the grid; only a tile on the goal
    /// cell blocks.
    /// </summary>
    private static bool IsGondolaBlocked(Cell cell, Grid grid) =>
        FindTrack(cell, grid) is { } track
        && grid.TryGetCell(track[2], out Cell? goal)
        && goal.GetMainCellReference(out _).HasTile();

    /// <summary>Returns the path to the flag, or null if the gondola cannot move.</summary>
    private static List<Coords>? FindTrack(Cell cell, Grid grid) =>
        PathFactory.GetGondolaPath(cell, grid) is { Count: > GondolaMinPathLength } track ? track : null;

    /// <summary>Defers a projectile's hit by one sub-turn, after which it moves this gondola.</summary>
    private Hit<Tile> PassOn(HitContext hitContext) => new(this, DamageSource.Gondola)
    {
        ImmuneTiles = hitContext.Hit.ImmuneTiles,
        BusyWait = hitContext.Hit.BusyWait,
        BoostInfo = hitContext.Hit.BoostInfo,
        Coords = hitContext.Hit.Coords,
        SourceCoords = hitContext.Hit.SourceCoords,
        HitSourceUid = hitContext.Hit.HitSourceUid,
    };

    private void Move(SimulationContext simulationContext, HitContext hitContext, Cell next, Cell goal)
    {
        Cell start = hitContext.MainCell;
        int orientation = PathFactory.GetGondolaOrientation(next.Coords, goal.Coords);
        (int sizeX, int sizeY) = PathFactory.GetGondolaSize(orientation);

        // The tile leaves its old cell before it enters the next, so two cells don't hold it at
        // once.
        start.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        next.ReplaceTile(this);

        // One list feeds both the tile's parameters and the reported step, so the two can't
        // differ.
        List<(TileParamEnum Param, int Value)> changes =
        [
            (TileParamEnum.SizeX, sizeX),
            (TileParamEnum.SizeY, sizeY),
            (TileParamEnum.GondolaOrientation, orientation),
        ];
        bool isReached = goal.IsAnyOf(CellState.FlagEnd);
        if (isReached)
            changes.Add((TileParamEnum.GondolaReached, 1));

        foreach ((TileParamEnum param, int value) in changes)
            SetParam(param, value);

        // Needs the new size parameters and the new cell, so it comes after both.
        simulationContext.Grid.RefrehsAllCellsMultisizeCaches();
        simulationContext.Handler.HandleGondolaMovementAction(
            new GondolaStep(Id, start.Coords, next.Coords, goal.Coords)
            {
                Orientation = orientation,
                IsGoalCollected = isReached,
                TileParams = changes,
            },
            hitContext.HitWaitParams);

        if (!isReached)
            return;

        simulationContext.GoalSystem.TryReduceGoalIfNeeded(GoalType.Gondola);
        // The tile now stands on next, so it is killed there and not at start.
        simulationContext.KillTile(next, hitContext.HitWaitParams);
    }
}
