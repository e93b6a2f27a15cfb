using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Applies a hit to a cell's layers, both in the simulation and on the visible board.</summary>
internal static class CellLayerDamage
{
    /// <summary>Does nothing where only a wall was hit: that is recorded as a hit on the ground as well.</summary>
    public static void HitBackground(this Cell cell)
    {
        if (cell.BackgroundCount < 1)
            return;

        cell.BackgroundCount--;
        cell.UpdateCellBackgroundState();
    }

    public static void HitIvy(this Cell cell)
    {
        cell.IvyCount = 0;
        cell.UpdateCellBackgroundState();
    }

    /// <summary>Every wall of the cell loses a layer, or all of them when a tuk-tuk drives through.</summary>
    public static void HitDestructibleWalls(this Cell cell, DamageSource damageSource)
    {
        bool isRazed = damageSource.IsAnyOf(DamageSource.TukTuk);
        foreach (DestructibleWall? wall in cell.DestructibleWalls?.DestructibleWall ?? [])
        {
            if (wall is not null)
                wall.Count = isRazed ? 0 : Math.Max(wall.Count - 1, 0);
        }

        if (!cell.HasDestructibleWall())
            cell.Remove(CellState.DestructibleWall);
    }
}
