/*
 * Turns an alignment into origins and pivots for the layout groups. The value modulo 3 gives the
 * column and the value divided by 3 the row, so 5 is Right and Middle; SharesOf halves both, here
 * to 1 and 0.5.
 */
using System.Numerics;

namespace Tilewind.Ui.CustomLayout;

/// <summary>The origins and pivots that an alignment stands for.</summary>
public static class ChildAlignmentExtensions
{
    private const int PerRow = 3;

    /// <exception cref="ArgumentOutOfRangeException">The value is none of the nine alignments.</exception>
    public static ChildAlignments GetAlignments(this ChildAlignment childAlignment) => Enum.IsDefined(childAlignment)
        ? new((ChildHorAlignment)((int)childAlignment % PerRow), (ChildVerAlignment)((int)childAlignment / PerRow))
        : throw new ArgumentOutOfRangeException(nameof(childAlignment));

    public static Vector2 GetHorizontalOrigin(this ChildAlignment childAlignment, float width, float height) =>
        SharesOf(childAlignment) * new Vector2(width, height);

    /// <summary>
    /// Height is negated so that y falls from the top: Middle in a height of 100 gives -50.
    /// </summary>
    public static Vector2 GetVerticalOrigin(this ChildAlignment childAlignment, float width, float height) =>
        SharesOf(childAlignment) * new Vector2(width, -height);

    /// <summary>
    /// Floor turns the share 0.5 into 0, so only Right gets an x pivot of 1. Y is flipped to count
    /// from the bottom: Upper gives 1, Lower 0.
    /// </summary>
    public static Vector2 GetHorizontalLayoutPivot(this ChildAlignment childAlignment) =>
        new(MathF.Floor(SharesOf(childAlignment).X), 1 - SharesOf(childAlignment).Y);

    public static Vector2 GetVerticalLayoutPivot(this ChildAlignment childAlignment) =>
        new(SharesOf(childAlignment).X, 1 - MathF.Floor(SharesOf(childAlignment).Y));

    /// <summary>Returns 0, 0.5 or 1 for each axis, counted from the top left corner.</summary>
    private static Vector2 SharesOf(ChildAlignment childAlignment)
    {
        (ChildHorAlignment horizontal, ChildVerAlignment vertical) = childAlignment.GetAlignments();
        // The vector holds floats, so 1 becomes 0.5 and is not cut to 0.
        return new Vector2((int)horizontal, (int)vertical) / 2;
    }
}
