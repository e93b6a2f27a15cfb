using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Level;

/// <summary>The cells of a board.</summary>
[Message]
public partial class PBGrid
{
    /// <summary>In any order. A position without a cell is a hole in the board.</summary>
    [Field(1)] public List<PBCell>? Cells { get; set; }

    /// <summary>Kept for the editing tools; the game does not use it.</summary>
    [Field(2)] public List<PBDropItem>? DropItems { get; set; }
}
