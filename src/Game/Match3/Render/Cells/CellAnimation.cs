namespace Tilewind.Match3.Render.Cells;

/// <summary>The animations of a cell's view.</summary>
public enum CellAnimation
{
    IvyNearMatchReaction = 0,
    IvyFallTroughReaction = 1,
    TapFeedback = 2,
    Preview = 3,
    FlagEndCollect = 4,
}
