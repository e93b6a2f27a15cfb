using System.Numerics;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>The position of a bubble relative to its target.</summary>
/// <param name="TipFoot">The point on the body's edge from which the tip points at the target.</param>
internal readonly record struct BubblePlacement(BubbleDirection Direction, Rect Body, Vector2 TipFoot)
{
    /// <summary>Tries the wanted side, then above and below the target, and finally pushes the body into the room.</summary>
    /// <param name="gap">The distance between the target and the body.</param>
    /// <param name="tipClamp">The least distance between the tip and a corner of the body.</param>
    public static BubblePlacement Find(Rect target, Vector2 size, Rect room, BubbleDirection direction, float gap, float tipClamp)
    {
        HashSet<BubbleDirection> tried = [direction];
        Vector2 half = size / 2;
        Vector2 reach = (target.Size / 2) + new Vector2(gap) + half;
        Vector2 center = target.Center + (AwayFromTarget(direction) * reach);
        while (GetFallback(direction, Rect.Between(center - half, center + half), room) is { } next && tried.Add(next))
        {
            direction = next;
            center = target.Center + (AwayFromTarget(direction) * reach);
        }

        center = Vector2.Min(Vector2.Max(center, room.Min + half), room.Max - half);
        Vector2 away = AwayFromTarget(direction);
        Vector2 tipRange = Vector2.Max(half - new Vector2(tipClamp), Vector2.Zero);
        Vector2 alongEdge = Vector2.Clamp(target.Center - center, -tipRange, tipRange) * (Vector2.One - Vector2.Abs(away));
        return new BubblePlacement(direction, Rect.Between(center - half, center + half), center - (away * half) + alongEdge);
    }

    /// <summary>Left and Right name the side of the body on which the tip sits.</summary>
    private static Vector2 AwayFromTarget(BubbleDirection direction) => direction switch
    {
        BubbleDirection.Bottom => -Vector2.UnitY,
        BubbleDirection.Left => Vector2.UnitX,
        BubbleDirection.Right => -Vector2.UnitX,
        _ => Vector2.UnitY,
    };

    /// <summary>Returns the side to try next, or null if the body fits.</summary>
    private static BubbleDirection? GetFallback(BubbleDirection direction, Rect body, Rect room) => direction switch
    {
        BubbleDirection.Top => body.YMax > room.YMax ? BubbleDirection.Bottom : null,
        BubbleDirection.Bottom => body.Y < room.Y ? BubbleDirection.Top : null,
        _ => body.X < room.X || body.XMax > room.XMax ? BubbleDirection.Top : null,
    };
}
