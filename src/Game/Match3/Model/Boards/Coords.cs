using System.Numerics;

namespace Tilewind.Match3.Model.Boards;

/// <summary>A position on the board. Columns grow to the east, rows to the north.</summary>
public readonly struct Coords : IEquatable<Coords>, IComparable<Coords>
{
    /// <summary>The result of a lookup that finds no cell.</summary>
    public static readonly Coords OutOfGrid = new(-1, -1);

    public static readonly Vector2 OutOfGridVector2 = new(-1, -1);

    public static readonly Coords Zero = new(0, 0);

    public readonly int X;
    public readonly int Y;

    public Coords(int x, int y)
    {
        X = x;
        Y = y;
    }

    public Coords(Vector2 v)
        : this((int)v.X, (int)v.Y)
    {
    }

    public int SqrMagnitude => (X * X) + (Y * Y);

    public static Coords operator +(Coords a, Coords b) => new(a.X + b.X, a.Y + b.Y);

    public static Coords operator -(Coords a, Coords b) => new(a.X - b.X, a.Y - b.Y);

    public static Coords operator *(int factor, Coords coords) => new(factor * coords.X, factor * coords.Y);

    public static Coords operator /(Coords coords, int divisor) => new(coords.X / divisor, coords.Y / divisor);

    public static bool operator ==(Coords a, Coords b) => a.X == b.X && a.Y == b.Y;

    public static bool operator !=(Coords a, Coords b) => a.X != b.X || a.Y != b.Y;

    /// <summary>Row by row from the bottom, left to right.</summary>
    public static bool operator <(Coords a, Coords b) => a.Y < b.Y || (a.Y == b.Y && a.X < b.X);

    public static bool operator >(Coords a, Coords b) => b < a;

    /// <summary>Reads "[3,4]", with or without the brackets.</summary>
    public static bool StringToCoords(string str, out Coords coords)
    {
        coords = Zero;
        string[] parts = str.Trim('[', ']').Split(',');
        if (parts.Length != 2 || !int.TryParse(parts[0], out int x) || !int.TryParse(parts[1], out int y))
            return false;

        coords = new Coords(x, y);
        return true;
    }

    /// <summary>Whether the other is the next cell to the north, east, south or west.</summary>
    public bool IsUnitDistanceFrom(Coords other) => (this - other).SqrMagnitude == 1;

    public float DistanceFrom(Vector2 anchorPoint) => Vector2.Distance(ToEngineVector2(), anchorPoint);

    public float SqrDistanceFrom(Vector2 anchorPoint) => Vector2.DistanceSquared(ToEngineVector2(), anchorPoint);

    public Vector2 ToEngineVector2() => new(X, Y);

    public Vector3 ToXZ() => new(X, 0, Y);

    /// <summary>Returns the coordinates rotated a quarter turn clockwise.</summary>
    public Coords Perp() => new(Y, -X);

    public bool Equals(Vector2 other) => X == other.X && Y == other.Y;

    public bool Equals(Coords other) => this == other;

    public override bool Equals(object? obj) => obj is Coords other && this == other;

    public override int GetHashCode()
    {
        const uint Start = 2166136261;
        const uint Factor = 16777619;
        return unchecked((int)((((Start * Factor) ^ (uint)X) * Factor) ^ (uint)Y));
    }

    public int CompareTo(Coords other) => this < other ? -1 : this == other ? 0 : 1;

    public override string ToString() => $"[{X},{Y}]";
}
