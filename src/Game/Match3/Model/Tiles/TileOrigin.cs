using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>The creator of a tile, and the cell that it came from.</summary>
public readonly record struct TileOrigin(Creator CreatorType, Cell? Cell)
{
    public static readonly TileOrigin Default = new(Creator.None, null);

    public override string ToString() => $"{GeneralHelper.ToString(CreatorType)} {Cell}";

    public string ToConsole()
    {
        string creator = GeneralHelper.ToString(CreatorType) ?? "";
        return Cell is null ? creator : $"{creator} {Cell.ToConsole()}";
    }
}
