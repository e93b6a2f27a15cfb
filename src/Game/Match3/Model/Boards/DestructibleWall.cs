namespace Tilewind.Match3.Model.Boards;

/// <summary>A wall on one side of a cell that hits wear down.</summary>
public sealed class DestructibleWall
{
    public CardinalDirections Directions { get; set; }

    /// <summary>The layers that are left.</summary>
    public int Count { get; set; }

    public DestructibleWall Clone() => new() { Directions = Directions, Count = Count };
}
