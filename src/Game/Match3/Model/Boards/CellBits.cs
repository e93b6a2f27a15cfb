using System.Numerics;

namespace Tilewind.Match3.Model.Boards;

/// <summary>One bit for each place of the largest board.</summary>
/// <remarks>It has two halves because the precompiler leaves out all code that uses a <see cref="UInt128"/>.</remarks>
internal struct CellBits
{
    private const int BitsInHalf = 64;

    private ulong _low;
    private ulong _high;

    public readonly bool IsEmpty => (_low | _high) == 0;

    /// <summary>The lowest place whose bit is set, counted from left to right. There must be one.</summary>
    public readonly int First =>
        _low != 0 ? BitOperations.TrailingZeroCount(_low) : BitsInHalf + BitOperations.TrailingZeroCount(_high);

    /// <summary>The place of a cell, or a negative number beyond the largest board.</summary>
    public static int PlaceOf(Coords coords) =>
        (uint)coords.X < Grid.MaxDimensionX && (uint)coords.Y < Grid.MaxDimensionY
            ? (coords.Y * Grid.MaxDimensionX) + coords.X
            : -1;

    // A shift uses only the lowest six bits of its count.
    public readonly bool Has(int place) => (((place < BitsInHalf ? _low : _high) >> place) & 1) != 0;

    public void Add(int place)
    {
        if (place < BitsInHalf)
            _low |= 1UL << place;
        else
            _high |= 1UL << place;
    }

    public void Remove(int place)
    {
        if (place < BitsInHalf)
            _low &= ~(1UL << place);
        else
            _high &= ~(1UL << place);
    }
}
