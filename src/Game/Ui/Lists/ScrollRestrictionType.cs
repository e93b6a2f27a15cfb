namespace Tilewind.Ui.Lists;

/// <summary>What happens at the edges of a <see cref="LoopScroll"/>.</summary>
public enum ScrollRestrictionType
{
    None = 0,
    Clamped = 1,
    Elastic = 2,
}
