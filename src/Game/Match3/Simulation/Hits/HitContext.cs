using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Describes the hit that a tile is handling.</summary>
public sealed class HitContext(
    Cell mainCell,
    Cell cell,
    Coords coordsOffset,
    Hit hit,
    HitWaitParams hitWaitParams)
{
    /// <summary>The cell that holds the tile.</summary>
    public Cell MainCell { get; } = mainCell;

    /// <summary>The cell that was hit; a large tile covers several.</summary>
    public Cell Cell { get; } = cell;

    /// <summary>The place of the main cell.</summary>
    public Coords Coords => MainCell.Coords;

    /// <summary>The place of the hit cell within a large tile; the tile may correct it.</summary>
    public Coords CoordsOffset { get; set; } = coordsOffset;

    public Hit Hit { get; } = hit;

    public HitWaitParams HitWaitParams { get; } = hitWaitParams;

    /// <summary>The skin that the tile may choose for whatever the hit releases.</summary>
    public int? Skin { get; set; }
}
