/*
 * Builds one random player input for a board. Each call draws a cell, a neighbour of it, a second
 * cell and a direction, then a kind from 0 to 13, and the switch turns the kind into an input from
 * the values it needs. The rest of the drawn values are dropped.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Inputs at random places, which the board may well refuse.</summary>
public static class RandomInputs
{
    public static IPlayerInput Draw(Grid grid, Random random)
    {
        Coords coords = new(random.Next(grid.Width), random.Next(grid.Height));
        Coords neighbour = coords.GoSingleCardinalDirection(CardinalDirectionsHelper.GetAllStraight()[random.Next(4)]);
        Coords other = new(random.Next(grid.Width), random.Next(grid.Height));
        SimplifiedDirections direction = (SimplifiedDirections)random.Next(2);

        // The game sets boosters on plain tiles only.
        int kind = random.Next(14);
        // Kinds 5 to 8 create a booster on the cell. If the cell is missing (null) or not super
        // boostable, the kind becomes 0: a 6 there gives a swap with the neighbour, so swaps come
        // up more often than one in fourteen.
        if (kind is >= 5 and <= 8 && !(grid.GetCell(coords)?.IsSuperBoostable() ?? false))
            kind = 0;

        return kind switch
        {
            0 => new PlayerInputSwap(new CoordsPair(coords, neighbour)),
            1 => new PlayerInputSingleTap(coords),
            2 => new PlayerInputDoubleTap(coords),
            3 => new PlayerInputItemReshuffle(),
            4 => new PlayerInputItemShovel(coords),
            5 => new PlayerInputItemCreateLineBreaker(coords, direction),
            6 => new PlayerInputItemCreateBomb(coords),
            7 => new PlayerInputItemCreateColorBomb(coords),
            8 => new PlayerInputItemCreatePropeller(coords),
            9 => new PlayerInputItemBallon(coords),
            10 => new PlayerInputItemWind(coords, other),
            11 => new PlayerInputItemRain(random.NextSingle()),
            12 => new PlayerInputItemVerticalBooster(coords),
            _ => new PlayerInputItemHorizontalBooster(coords),
        };
    }
}
