namespace Tilewind.Match3.Model.Boards;

/// <summary>The destructible walls of a cell, one a side.</summary>
public sealed class DestructibleWalls
{
    public const int NumberOfWalls = 4;

    /// <summary>The walls in the order north, east, west, south. The level loader fills them.</summary>
    public DestructibleWall?[]? DestructibleWall { get; set; }

    public static int CardinalToIndex(CardinalDirections direction) => direction switch
    {
        CardinalDirections.E => 1,
        CardinalDirections.W => 2,
        CardinalDirections.S => 3,
        _ => 0,
    };

    public static CardinalDirections IndexToCardinal(int index) => index switch
    {
        1 => CardinalDirections.E,
        2 => CardinalDirections.W,
        3 => CardinalDirections.S,
        _ => CardinalDirections.N,
    };

    public DestructibleWalls Clone()
    {
        DestructibleWall?[] walls = new DestructibleWall?[NumberOfWalls];
        for (int i = 0; i < NumberOfWalls; i++)
            walls[i] = DestructibleWall?[i]?.Clone();

        return new DestructibleWalls { DestructibleWall = walls };
    }
}
