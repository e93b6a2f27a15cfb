/*
 * Turns two inventory items into recorded actions and appended hits. UseRain strikes a share of
 * the eligible cells one after another, while UseDirectionalBooster hits the cells along one
 * direction from a start. Both advance CurrentTurn to keep their stages apart from what follows.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Simulation.Gravity;

// Inventory boosters that clear whole rows or columns.
public sealed partial class GravitySystem
{
    private void UseRain(Grid grid, PlayerInputItemRain input)
    {
        List<Cell> candidates = grid.Cells.FindAll(static cell => cell.IsSuperBoostable());
        // Rounding up lets a small share still hit something: 0.25 of 10 candidates is 2.5, so 3
        // cells. A result of 0 leaves before any turn or action is used.
        int count = (int)MathF.Ceiling(input.Percent * candidates.Count);
        if (count <= 0)
            return;

        List<Cell> hitCells = DrawCells(candidates, count);
        CurrentTurn++;
        AddAction(new ActionSuperBoostTitle());
        AddAction(new ActionStartRain());
        CurrentTurn++;

        for (int i = 0; i < hitCells.Count; i++)
        {
            Cell cell = hitCells[i];
            input.HitPositions.Add(cell.Coords);
            AddActionWithDelay(new ActionLightning(new LightningRecord(cell.Coords, cell.Tile!.Kind), i), delay: i);
            // Delay and busy time add up to count: for 3 cells they are 0+3, 1+2 and 2+1.
            AppendCellHit(cell, DamageSource.SuperBoost, busyTime: count - i, delay: i);
        }

        CurrentTurn++;
        AddActionWithDelay(new ActionEndRain(), delay: hitCells.Count);
    }

    /// <summary>Hits a whole row or column.</summary>
    private bool UseDirectionalBooster(
        Grid grid,
        PlayerInputItemSingleCell input,
        Coords start,
        CardinalDirections direction)
    {
        if (!grid.TryGetCell(input.TargetCoord, out _))
            return false;

        int boosterId = EffectIds.Next();
        DirectionalBoosterInfo info = new(boosterId, direction);
        List<Coords> line = [];

        foreach (Coords coords in CardinalDirectionsHelper.GetCoordsInDirection(start.X, start.Y, direction, grid))
        {
            // Coordinates without a cell are left out of both the hits and the line.
            if (!grid.TryGetCell(coords, out Cell? cell))
                continue;

            _queue.AppendHit(1, new Hit<Cell>(cell, DamageSource.UsableBoost) { HitSourceUid = boosterId, BoostInfo = info });
            line.Add(coords);
        }

        AddAction(new ActionMoveDirectionalBooster(start, direction, boosterId, line));
        CurrentTurn++;
        return true;
    }
}
