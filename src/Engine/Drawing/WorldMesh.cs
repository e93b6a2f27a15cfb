/*
 * Keeps a list of triangles, set directly or generated as a ball, and draws it at its object's
 * place. SetBall ends in SetTriangles, which stores the arrays and reports the change; BuildShape
 * then copies them into the shape that Draw hands to the painter.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>Free triangles with a picture on them, flat or solid.</summary>
public sealed class WorldMesh : Drawable
{
    [Authored]
    private DrawVertex[] _vertices = [];

    [Authored]
    private ushort[] _indices = [];

    [Authored]
    private PicturePage? _page;

    /// <summary>
    /// Solid figures hide what faces away; they must be bulged everywhere, since nothing else sorts their triangles.
    /// </summary>
    [field: Authored]
    public bool IsSolid { get; set; }

    public void SetTriangles(PicturePage? page, DrawVertex[] vertices, ushort[] indices)
    {
        // The arrays themselves are kept, so a later change to their contents goes unreported
        // until this is called again.
        _page = page;
        _vertices = vertices;
        _indices = indices;
        ShapeChanged();
    }

    /// <summary>A ball of radius 1 with a map of the world, or any other picture, wrapped around it.</summary>
    public void SetBall(Sprite map, int rings = 24)
    {
        int columns = rings * 2;
        Rect uv = map.Uv;
        // One column more than there are cells: the first and last lie at the same place but need
        // opposite ends of the picture. 24 rings give 25 * 49 = 1225 vertices. Indices are ushort,
        // so 180 rings are the most that fit.
        var vertices = new DrawVertex[(rings + 1) * (columns + 1)];
        var indices = new List<ushort>();
        for (int ring = 0; ring <= rings; ring++)
        {
            for (int column = 0; column <= columns; column++)
            {
                float down = (float)ring / rings;
                float around = (float)column / columns;
                (float y, float x, float z) = PointOfBall(down, around);
                int at = (ring * (columns + 1)) + column;
                var place = new Vector2(uv.X + (uv.Width * around), uv.Y + (uv.Height * down));
                vertices[at] = new DrawVertex(new Vector3(x, y, z), DrawVertex.Pack(Tint.White), place);
                // The last ring and column only close the cells before them and start none.
                if (ring == rings || column == columns)
                    continue;

                int below = at + columns + 1;
                foreach (int corner in (ReadOnlySpan<int>)[at, at + 1, below, at + 1, below + 1, below])
                    indices.Add((ushort)corner);
            }
        }

        IsSolid = true;
        SetTriangles(map.Page, vertices, [.. indices]);
    }

    protected internal override void Draw(IPainter painter, float alpha)
    {
        DrawShape shape = Shape;
        if (shape.IsEmpty)
            return;

        // The caller's alpha multiplies the mesh's own, so both can fade it.
        Tint tint = Color;
        painter.Draw(shape, Transform.LocalToWorld, new DrawLook(tint.WithAlpha(tint.A * alpha), Style, Effect, IsSolid));
    }

    protected override void BuildShape(DrawShape shape)
    {
        if (_indices.Length > 0)
            shape.AddTriangles(_page, _vertices, _indices);
    }

    private static (float Y, float X, float Z) PointOfBall(float down, float around)
    {
        (float sinDown, float cosDown) = MathF.SinCos(down * MathF.PI);
        (float sinAround, float cosAround) = MathF.SinCos(around * MathF.Tau);
        // The height comes first, and the caller unpacks in that order. Half way down and a
        // quarter round gives x 0, y 0, z 1.
        return (cosDown, sinDown * cosAround, sinDown * sinAround);
    }
}
