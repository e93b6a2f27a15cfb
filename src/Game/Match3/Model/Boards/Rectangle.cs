/*
 * Stores a rectangle as a place and a size and derives its edges, corners and centre from them. Y
 * grows from Top to Bottom. It is a mutable struct: the instance methods Intersect, Inflate and
 * Offset change the value they are called on, while the static ones return a new value. The tests
 * treat edges differently: Contains leaves out points on the right and bottom edges, Bordered
 * accepts every edge, and IntersectsWith needs a real overlap.
 */
using System.Numerics;

namespace Tilewind.Match3.Model.Boards;

/// <summary>A rectangle of whole board coordinates. Its right and bottom edges are outside for points.</summary>
public struct Rectangle : IEquatable<Rectangle>
{
    /// <summary>
    /// Has no initialiser because the default value, with all four fields zero, is the one meant.
    /// </summary>
    public static readonly Rectangle Empty;

    private int _x;
    private int _y;
    private int _width;
    private int _height;

    public Rectangle(int x, int y, int width, int height)
    {
        _x = x;
        _y = y;
        _width = width;
        _height = height;
    }

    public Rectangle(Coords location, Coords size)
        : this(location.X, location.Y, size.X, size.Y)
    {
    }

    public int X
    {
        readonly get => _x;
        set => _x = value;
    }

    public int Y
    {
        readonly get => _y;
        set => _y = value;
    }

    public int Width
    {
        readonly get => _width;
        set => _width = value;
    }

    public int Height
    {
        readonly get => _height;
        set => _height = value;
    }

    public Coords Location
    {
        readonly get => new(_x, _y);
        set => (_x, _y) = (value.X, value.Y);
    }

    public Coords Size
    {
        readonly get => new(_width, _height);
        set => (_width, _height) = (value.X, value.Y);
    }

    public readonly int Left => _x;

    public readonly int Top => _y;

    public readonly int Right => _x + _width;

    public readonly int Bottom => _y + _height;

    /// <summary>
    /// Multiplying by 0.5f keeps the half: X 2 with width 3 gives 3.5.
    /// </summary>
    public readonly Vector2 Center => new(_x + (_width * 0.5f), _y + (_height * 0.5f));

    /// <summary>True only for the rectangle without size at the origin.</summary>
    public readonly bool IsEmpty => this == Empty;

    // The names of the corners follow the board's own convention.
    public readonly Coords RightTop => new(Right, _y);

    /// <summary>
    /// With X 2, Y 1, width 3 and height 4 this is (5, 5). RightTop is then (5, 1), RightBot (2, 1)
    /// and LeftBot (2, 5).
    /// </summary>
    public readonly Coords LeftTop => new(Right, Bottom);

    public readonly Coords RightBot => new(_x, _y);

    public readonly Coords LeftBot => new(_x, Bottom);

    public static bool operator ==(Rectangle a, Rectangle b) => a.Equals(b);

    public static bool operator !=(Rectangle a, Rectangle b) => !a.Equals(b);

    /// <summary>
    /// Takes edges, not sizes: 2, 1, 5, 5 gives width 3 and height 4. The order is not checked, so
    /// a right edge below the left one gives a negative width.
    /// </summary>
    public static Rectangle Create(int left, int top, int right, int bottom) => new(left, top, right - left, bottom - top);

    /// <summary>Returns the intersection. Rectangles that only touch give one without width or height.</summary>
    public static Rectangle Intersect(Rectangle a, Rectangle b)
    {
        int left = Math.Max(a.Left, b.Left);
        int right = Math.Min(a.Right, b.Right);
        int top = Math.Max(a.Top, b.Top);
        int bottom = Math.Min(a.Bottom, b.Bottom);

        // Spans 0 to 4 and 4 to 6 meet at 4 and pass with width 0, keeping their position. Only
        // rectangles that are really apart give Empty.
        return right >= left && bottom >= top ? Create(left, top, right, bottom) : Empty;
    }

    /// <summary>The smallest rectangle around both.</summary>
    public static Rectangle Union(Rectangle a, Rectangle b) => Create(
        Math.Min(a.Left, b.Left),
        Math.Min(a.Top, b.Top),
        Math.Max(a.Right, b.Right),
        Math.Max(a.Bottom, b.Bottom));

    public static Rectangle Inflate(Rectangle rectangle, int width, int height)
    {
        // The parameter is a copy, so the caller's rectangle stays as it was.
        rectangle.Inflate(width, height);
        return rectangle;
    }

    public void Intersect(Rectangle other) => this = Intersect(other, this);

    /// <summary>Moves every edge outwards.</summary>
    public void Inflate(int width, int height)
    {
        _x -= width;
        _y -= height;
        // Doubled because the near edge has already moved out by the same amount: X 2 with width
        // 3, inflated by 1, becomes X 1 with width 5. Negative amounts shrink it, with no stop at
        // zero.
        _width += 2 * width;
        _height += 2 * height;
    }

    public void Inflate(Coords size) => Inflate(size.X, size.Y);

    public void Offset(int x, int y)
    {
        _x += x;
        _y += y;
    }

    public void Offset(Coords distance) => Offset(distance.X, distance.Y);

    /// <summary>
    /// The half-open ranges mean that a rectangle without width or height contains no point.
    /// </summary>
    public readonly bool Contains(int x, int y) => x >= Left && x < Right && y >= Top && y < Bottom;

    public readonly bool Contains(Coords point) => Contains(point.X, point.Y);

    /// <summary>
    /// Shared edges are allowed, so a rectangle contains itself.
    /// </summary>
    public readonly bool Contains(Rectangle other) =>
        other.Left >= Left && other.Right <= Right && other.Top >= Top && other.Bottom <= Bottom;

    /// <summary>False for rectangles that only touch.</summary>
    public readonly bool IntersectsWith(Rectangle other) =>
        other.Left < Right && Left < other.Right && other.Top < Bottom && Top < other.Bottom;

    /// <summary>Whether the point is inside or on any edge.</summary>
    public readonly bool Bordered(Coords point) =>
        point.X >= Left && point.X <= Right && point.Y >= Top && point.Y <= Bottom;

    /// <summary>Whether a corner of the other rectangle is inside or on an edge.</summary>
    public readonly bool BorderWith(Rectangle other) =>
        Bordered(other.RightTop) || Bordered(other.RightBot) || Bordered(other.LeftBot) || Bordered(other.LeftTop);

    public readonly Rect ToEngineRect() => new(_x, _y, _width, _height);

    public readonly bool Equals(Rectangle other) =>
        _x == other._x && _y == other._y && _width == other._width && _height == other._height;

    public override readonly bool Equals(object? obj) => obj is Rectangle other && Equals(other);

    /// <summary>
    /// The rotations keep equal numbers in different fields apart: X 1 alone gives 1, while Y 1
    /// alone gives 8192.
    /// </summary>
    public override readonly int GetHashCode() =>
        _x ^ int.RotateLeft(_y, 13) ^ int.RotateLeft(_width, 26) ^ int.RotateLeft(_height, 7);

    /// <summary>
    /// The text ends with a line break.
    /// </summary>
    public override readonly string ToString() =>
        $"X: {_x}, Y: {_y}, Width: {_width}, Height: {_height}{Environment.NewLine}";
}
