namespace Tilewind.Match3.Render.Cells;

/// <summary>What the picture of a cell can do.</summary>
public enum CellAnimation
{
    IvyNearMatchReaction = 0,
    IvyFallTroughReaction = 1,
    TapFeedback = 2,
    Preview = 3,
    FlagEndCollect = 4,
}
