namespace Tilewind.Ui.Lists;

/// <summary>How a <see cref="LoopScroll"/> behaves at its ends.</summary>
public enum ScrollRestrictionType
{
    None = 0,
    Clamped = 1,
    Elastic = 2,
}
