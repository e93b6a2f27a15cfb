namespace Tilewind.Ui.Lists;

/// <summary>The animations that a row of a <see cref="LoopScroll"/> plays by itself.</summary>
public enum LoopScrollListItemAnimationType
{
    ScaleUp = 0,
    ScaleToNormal = 1,
}
