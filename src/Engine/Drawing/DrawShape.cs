using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>
/// Textured triangles in the space of one scene object. A drawable builds its shape when something changed and keeps it.
/// </summary>
public sealed class DrawShape
{
    private static readonly uint s_white = DrawVertex.Pack(Tint.White);

    private readonly List<ShapePart> _parts = [];
    private DrawVertex[] _vertices = [];
    private ushort[] _indices = [];
    private int _vertexCount;
    private int _indexCount;

    public ReadOnlySpan<ShapePart> Parts => CollectionsMarshal.AsSpan(_parts);

    /// <summary>The shape's vertices. Callers may change them in place until the shape is rebuilt.</summary>
    public Span<DrawVertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, _indexCount);

    public bool IsEmpty => _indexCount == 0;

    public void Clear()
    {
        _parts.Clear();
        _vertexCount = 0;
        _indexCount = 0;
    }

    /// <summary>Adds a whole picture in a rectangle.</summary>
    public void AddSprite(Sprite sprite, Rect place) => AddQuad(sprite.Page, place, sprite.Uv, s_white);

    /// <summary>Adds a picture placed by a matrix of its own, as a part of a figure is.</summary>
    public void AddSprite(Sprite sprite, Rect place, in Matrix3x2 turn, Tint tint, bool additive = false)
    {
        int first = _vertexCount;
        AddQuad(sprite.Page, place, sprite.Uv, DrawVertex.Pack(tint, additive));
        foreach (ref DrawVertex vertex in _vertices.AsSpan(first, 4))
        {
            Vector2 turned = Vector2.Transform(new Vector2(vertex.Position.X, vertex.Position.Y), turn);
            vertex.Position = new Vector3(turned, vertex.Position.Z);
        }
    }

    public void AddRect(Rect place, Tint tint) => AddQuad(null, place, default, DrawVertex.Pack(tint));

    /// <summary>Adds one rectangle. The texture's y grows downwards, so the upper edge has the smaller number.</summary>
    public void AddQuad(PicturePage? page, Rect place, Rect uv, uint color) => AddQuad(page, place, uv, color, color);

    public void AddQuad(PicturePage? page, Rect place, Rect uv, uint topColor, uint footColor)
    {
        Span<DrawVertex> corners = AddQuad(page);
        corners[0] = new DrawVertex(new Vector3(place.X, place.Y, 0), footColor, new Vector2(uv.X, uv.YMax));
        corners[1] = new DrawVertex(new Vector3(place.X, place.YMax, 0), topColor, new Vector2(uv.X, uv.Y));
        corners[2] = new DrawVertex(new Vector3(place.XMax, place.YMax, 0), topColor, new Vector2(uv.XMax, uv.Y));
        corners[3] = new DrawVertex(new Vector3(place.XMax, place.Y, 0), footColor, new Vector2(uv.XMax, uv.YMax));
    }

    /// <summary>Makes room for one rectangle: lower left, upper left, upper right, lower right.</summary>
    public Span<DrawVertex> AddQuad(PicturePage? page)
    {
        Span<DrawVertex> vertices = Add(page, 4, 6, out int first, out Span<ushort> indices);
        indices[0] = (ushort)first;
        indices[1] = (ushort)(first + 1);
        indices[2] = (ushort)(first + 2);
        indices[3] = (ushort)first;
        indices[4] = (ushort)(first + 2);
        indices[5] = (ushort)(first + 3);
        return vertices;
    }

    /// <summary>Adds free triangles; the indices count from the first of these vertices.</summary>
    public void AddTriangles(PicturePage? page, ReadOnlySpan<DrawVertex> vertices, ReadOnlySpan<ushort> indices)
    {
        vertices.CopyTo(Add(page, vertices.Length, indices.Length, out int first, out Span<ushort> target));
        for (int i = 0; i < indices.Length; i++)
            target[i] = (ushort)(first + indices[i]);
    }

    private Span<DrawVertex> Add(PicturePage? page, int vertices, int indices, out int first, out Span<ushort> newIndices)
    {
        if (_vertexCount + vertices > ushort.MaxValue)
            throw new InvalidOperationException("A shape holds at most 65,535 vertices: split it into several drawables");

        Grow(ref _vertices, _vertexCount + vertices);
        Grow(ref _indices, _indexCount + indices);
        if (_parts.Count > 0 && ReferenceEquals(_parts[^1].Page, page))
            _parts[^1] = _parts[^1] with { IndexCount = _parts[^1].IndexCount + indices };
        else
            _parts.Add(new ShapePart(page, _indexCount, indices));

        first = _vertexCount;
        newIndices = _indices.AsSpan(_indexCount, indices);
        _vertexCount += vertices;
        _indexCount += indices;
        return _vertices.AsSpan(first, vertices);
    }

    private static void Grow<T>(ref T[] array, int needed)
    {
        if (array.Length < needed)
            Array.Resize(ref array, Math.Max(needed, array.Length * 2));
    }
}
