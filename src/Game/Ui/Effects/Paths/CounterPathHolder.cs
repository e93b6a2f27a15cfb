using System.Numerics;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>A flight path that swings from the middle of the screen to its own object, wherever that stands.</summary>
public sealed class CounterPathHolder : TransformDrivenPathHolder
{
    /// <summary>How far the path swings out to the side, as a share of its length.</summary>
    private const float Bend = 0.14f;

    public override Vector3[] GetWaypointPositions()
    {
        // Rewards fly on an overlay canvas, whose world positions are screen points.
        Vector2 start = GameScreen.Size / 2;
        Vector2 end = ((UiRect)Transform).ToScreen(((UiRect)Transform).Rect.Center);
        Vector2 way = end - start;
        float side = way.X * way.Y > 0 ? Bend : -Bend;
        Vector2 middle = start + (way * 0.45f) + (new Vector2(way.Y, -way.X) * side);
        return [new(start, 0), new(middle, 0), new(end, 0)];
    }
}
