namespace Tilewind.Meta.Tutorials.Base;

/// <summary>The parts of the game that are held back while a substep runs.</summary>
[Flags]
public enum SubstepFlags
{
    None = 0,
    BlocksPopups = 1,
    BlocksMapScroll = 2,
    ShowsHud = 4,
    HiddenBySideOverlay = 8,
    HoldsMap = BlocksPopups | BlocksMapScroll | ShowsHud,
}
