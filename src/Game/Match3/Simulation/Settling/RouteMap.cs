using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Settling;

/// <summary>The ways down of each cell, by its place.</summary>
/// <remarks>It is worked out anew in every sub-turn, so it is a plain table.</remarks>
public sealed class RouteMap
{
    private readonly Path[] _paths = new Path[Grid.MaxDimensionX * Grid.MaxDimensionY];
    private UInt128 _known;

    public bool IsEmpty => _known == UInt128.Zero;

    public Path this[Coords coords]
    {
        get => _paths[IndexOf(coords)];
        set
        {
            int index = IndexOf(coords);
            _paths[index] = value;
            _known |= UInt128.One << index;
        }
    }

    public bool Contains(Coords coords) => (uint)coords.X < Grid.MaxDimensionX
        && (uint)coords.Y < Grid.MaxDimensionY
        && (_known & (UInt128.One << IndexOf(coords))) != UInt128.Zero;

    /// <summary>Takes out the entry of the lowest place, left to right.</summary>
    public bool TryTakeFirst(out Coords coords, out Path path)
    {
        if (IsEmpty)
        {
            coords = default;
            path = default;
            return false;
        }

        int index = (int)UInt128.TrailingZeroCount(_known);
        _known &= ~(UInt128.One << index);
        coords = new Coords(index % Grid.MaxDimensionX, index / Grid.MaxDimensionX);
        path = _paths[index];
        return true;
    }

    public void Clear() => _known = UInt128.Zero;

    private static int IndexOf(Coords coords) => (coords.Y * Grid.MaxDimensionX) + coords.X;
}
