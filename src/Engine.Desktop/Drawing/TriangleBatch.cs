/*
 * Gathers vertices and indices in two fixed arrays and draws them with one call. Add and AddFacing
 * move vertices to their place at once, so shapes with different places and tints can share a
 * batch. Callers check HasRoom first, and Flush before anything changes that the collected
 * triangles depend on, such as the texture or shader. Flush and Clear both leave the batch empty.
 */
using System.Numerics;
using Engine.Drawing;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Collects triangles that are drawn alike, so that the graphics card is called as rarely as possible.</summary>
internal sealed class TriangleBatch(GraphicsDevice device)
{
    /// <summary>
    /// Keeps every index within 16 bits: the highest is 65534.
    /// </summary>
    private const int MostVertices = ushort.MaxValue;
    private const int MostIndices = MostVertices * 3;
    private const uint White = uint.MaxValue;

    private readonly VertexPositionColorTexture[] _vertices = new VertexPositionColorTexture[MostVertices];
    /// <summary>Read as numbers without a sign; the framework has only this type for them.</summary>
    private readonly short[] _indices = new short[MostIndices];
    private int _vertexCount;
    private int _indexCount;

    public bool IsEmpty => _indexCount == 0;

    /// <summary>
    /// Ask before adding, because the add methods do not flush by themselves and fail when the
    /// arrays are full. For AddFacing, count all indices, as it is not known beforehand how many
    /// triangles are left out.
    /// </summary>
    public bool HasRoom(int vertices, int indices) =>
        _vertexCount + vertices <= MostVertices && _indexCount + indices <= MostIndices;

    public void Add(ReadOnlySpan<DrawVertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 place, uint tint)
    {
        int first = _vertexCount;
        AddVertices(vertices, place, tint);
        Span<short> target = _indices.AsSpan(_indexCount, indices.Length);
        // Indices count from the shape's own first vertex and are moved to where it starts in the
        // batch. Above 32767 the cast wraps but keeps the bits: 40000 is stored as -25536 and read
        // as 40000 again.
        for (int i = 0; i < indices.Length; i++)
            target[i] = (short)(indices[i] + first);

        _indexCount += indices.Length;
    }

    /// <summary>Adds only the triangles whose corners go round with the clock on the screen.</summary>
    public void AddFacing(
        ReadOnlySpan<DrawVertex> vertices,
        ReadOnlySpan<ushort> indices,
        in Matrix4x4 place,
        in Matrix4x4 worldToView,
        uint tint)
    {
        int first = _vertexCount;
        // All vertices are added, even those of triangles left out below, so that the indices need
        // only one shift.
        AddVertices(vertices, place, tint);
        Matrix4x4 toView = place * worldToView;
        for (int i = 0; i < indices.Length; i += 3)
        {
            Vector2 a = ScreenPoints.FromView(vertices[indices[i]].Position, toView, Vector2.One);
            Vector2 b = ScreenPoints.FromView(vertices[indices[i + 1]].Position, toView, Vector2.One);
            Vector2 c = ScreenPoints.FromView(vertices[indices[i + 2]].Position, toView, Vector2.One);
            // With y upwards, the corners (0, 0), (0, 1), (1, 0) go clockwise and give -1, so they
            // stay. Triangles without area give 0 and are left out. Only the sign matters, which
            // is why a target of size one will do.
            if (((b.X - a.X) * (c.Y - a.Y)) - ((b.Y - a.Y) * (c.X - a.X)) >= 0)
                continue;

            for (int corner = 0; corner < 3; corner++)
                _indices[_indexCount++] = (short)(indices[i + corner] + first);
        }
    }

    public void Flush()
    {
        if (_indexCount > 0)
        {
            device.DrawUserIndexedPrimitives(
                PrimitiveType.TriangleList,
                _vertices,
                vertexOffset: 0,
                _vertexCount,
                _indices,
                indexOffset: 0,
                _indexCount / 3,
                VertexPositionColorTexture.VertexDeclaration);
        }

        // Also needed when nothing was drawn: AddFacing may have left vertices without a single
        // triangle.
        Clear();
    }

    public void Clear()
    {
        _vertexCount = 0;
        _indexCount = 0;
    }

    private void AddVertices(ReadOnlySpan<DrawVertex> vertices, in Matrix4x4 place, uint tint)
    {
        Span<VertexPositionColorTexture> target = _vertices.AsSpan(_vertexCount, vertices.Length);
        for (int i = 0; i < vertices.Length; i++)
        {
            ref readonly DrawVertex vertex = ref vertices[i];
            ref VertexPositionColorTexture copy = ref target[i];
            Vector3 position = Vector3.Transform(vertex.Position, place);
            copy.Position = new(position.X, position.Y, position.Z);
            // Multiplying by white is skipped, as it would leave the colour as it is.
            copy.Color.PackedValue = tint == White ? vertex.Color : DrawVertex.Multiply(vertex.Color, tint);
            copy.TextureCoordinate = new(vertex.Uv.X, vertex.Uv.Y);
        }

        _vertexCount += vertices.Length;
    }
}
