using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Goals;

/// <summary>What sets a collected piece apart from others that count for the same goal.</summary>
public sealed record GoalPiece
{
    public static readonly GoalPiece Plain = new();

    /// <summary>The tile that it came from; 0 for none.</summary>
    public int TileId { get; init; }

    /// <summary>The number of its skin; null for that of the tile.</summary>
    public int? Skin { get; init; }

    /// <summary>How far from its cell it leaves, in cells. Only a piece with a skin of its own has an offset.</summary>
    public Coords CoordsOffset { get; init; }

    /// <summary>The place in its match; -1 outside of a match.</summary>
    public int MatchIndex { get; init; } = -1;

    /// <summary>The number of pieces that show as one; -1 if each shows alone.</summary>
    public int SameTileCount { get; init; } = -1;
}
