namespace Tilewind.Match3.Model.Boards;

/// <summary>The diagonal that a tile tries first when it slides off a cell.</summary>
public enum CellDir
{
    SE = CardinalDirections.SE,
    SW = CardinalDirections.SW,
}
