namespace Engine.Values;

/// <summary>A colour with opacity; every part runs from 0 to 1 and is not premultiplied.</summary>
public readonly record struct Tint(float R, float G, float B, float A = 1)
{
    public static readonly Tint White = new(1, 1, 1);

    public static readonly Tint Black = new(0, 0, 0);

    public static readonly Tint Clear = new(0, 0, 0, 0);

    public static Tint operator *(Tint a, Tint b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads "#rrggbb" or "#rrggbbaa", with or without the sign.</summary>
    public static Tint Parse(string hex) =>
        TryParse(hex, out Tint tint) ? tint : throw new FormatException($"'{hex}' is not a colour like #1aa6ad");

    public static bool TryParse(string? hex, out Tint tint)
    {
        tint = White;
        ReadOnlySpan<char> digits = hex.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8))
            return false;

        if (!uint.TryParse(digits, System.Globalization.NumberStyles.HexNumber, null, out uint bits))
            return false;

        if (digits.Length == 6)
            bits = (bits << 8) | 0xff;

        tint = new Tint((bits >> 24) / 255f, ((bits >> 16) & 0xff) / 255f, ((bits >> 8) & 0xff) / 255f, (bits & 0xff) / 255f);
        return true;
    }

    public static Tint Lerp(Tint from, Tint to, float t) => new(
        from.R + ((to.R - from.R) * t),
        from.G + ((to.G - from.G) * t),
        from.B + ((to.B - from.B) * t),
        from.A + ((to.A - from.A) * t));

    public Tint WithAlpha(float alpha) => this with { A = alpha };
}
