using System.Numerics;
using Engine.Loop;
using Engine.Scene;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>A ribbon that follows its object's path and grows thin and transparent towards its tail.</summary>
public sealed class WorldTrail : Drawable
{
    private const float ShortestStep = 0.01f;

    private readonly List<(Vector3 Place, double Time)> _way = [];

    /// <summary>Seconds for which a point of the path stays in the trail.</summary>
    [field: Authored]
    public float Seconds { get; set; } = 0.5f;

    /// <summary>The trail's width at its head, in world units.</summary>
    [field: Authored]
    public float Width { get; set; } = 1;

    /// <summary>The colour at the end, multiplied with the trail's own.</summary>
    [field: Authored]
    public Tint EndColor { get; set; } = Tint.White.WithAlpha(0);

    /// <summary>Runs along the ribbon, its left edge at the end; without one the ribbon is plain.</summary>
    [field: Authored]
    public Sprite? Sprite { get; set; }

    /// <summary>False lets the trail run out.</summary>
    [field: Authored]
    public bool IsEmitting { get; set; } = true;

    public void Clear()
    {
        _way.Clear();
        ShapeChanged();
    }

    protected override void OnEnabled() => Clear();

    protected override void OnLateFrame()
    {
        double now = GameLoop.Current.Now;
        int old = 0;
        while (old < _way.Count && now - _way[old].Time > Seconds)
            old++;

        _way.RemoveRange(0, old);
        Vector3 place = Transform.Position;
        if (IsEmitting && (_way.Count == 0 || Vector3.Distance(_way[^1].Place, place) > Width * ShortestStep))
            _way.Add((place, now));

        ShapeChanged();
    }

    protected internal override void Draw(IPainter painter, float alpha)
    {
        DrawShape shape = Shape;
        if (shape.IsEmpty)
            return;

        // The points are in world space, independent of the object's current position.
        Tint tint = Color;
        painter.Draw(shape, Matrix4x4.Identity, new DrawLook(tint.WithAlpha(tint.A * alpha), Style, Effect));
    }

    protected override void BuildShape(DrawShape shape)
    {
        double now = GameLoop.Current.Now;
        for (int i = 1; i < _way.Count; i++)
        {
            float from = Freshness(i - 1, now);
            float to = Freshness(i, now);
            Vector3 fromSide = SideAt(i - 1) * from;
            Vector3 toSide = SideAt(i) * to;
            Rect uv = Sprite?.Uv ?? default;
            float left = uv.X + (uv.Width * from);
            float right = uv.X + (uv.Width * to);
            uint fromColor = DrawVertex.Pack(Tint.Lerp(EndColor, Tint.White, from));
            uint toColor = DrawVertex.Pack(Tint.Lerp(EndColor, Tint.White, to));

            Span<DrawVertex> corners = shape.AddQuad(Sprite?.Page);
            corners[0] = new DrawVertex(_way[i - 1].Place - fromSide, fromColor, new Vector2(left, uv.YMax));
            corners[1] = new DrawVertex(_way[i - 1].Place + fromSide, fromColor, new Vector2(left, uv.Y));
            corners[2] = new DrawVertex(_way[i].Place + toSide, toColor, new Vector2(right, uv.Y));
            corners[3] = new DrawVertex(_way[i].Place - toSide, toColor, new Vector2(right, uv.YMax));
        }
    }

    /// <summary>1 for a new point, 0 for one that is about to go.</summary>
    private float Freshness(int point, double now) =>
        Seconds <= 0 ? 0 : (float)Math.Clamp(1 - ((now - _way[point].Time) / Seconds), 0, 1);

    /// <summary>Half the width, at a right angle to the way.</summary>
    private Vector3 SideAt(int point)
    {
        Vector3 along = _way[Math.Min(point + 1, _way.Count - 1)].Place - _way[Math.Max(point - 1, 0)].Place;
        var side = new Vector3(-along.Y, along.X, 0);
        float length = side.Length();
        return length < 1e-6f ? Vector3.Zero : side / length * (Width / 2);
    }
}
