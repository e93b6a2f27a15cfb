using System.Numerics;

namespace Engine.Desktop.Host;

/// <summary>The game's screen within a window of another shape: as large as fits, in the middle.</summary>
/// <param name="Window">The size of the window in the units of its events.</param>
/// <param name="Pixels">The size of the window in pixels, which may be finer.</param>
internal readonly record struct Letterbox(Vector2 Window, Vector2 Pixels)
{
    private const float Ratio = 9f / 16f;

    /// <summary>The size of the game's screen in pixels.</summary>
    public Vector2 Size
    {
        get
        {
            float width = Math.Min(Pixels.X, Pixels.Y * Ratio);
            return new Vector2(Math.Max(1, MathF.Round(width)), Math.Max(1, MathF.Round(width / Ratio)));
        }
    }

    /// <summary>The free pixels to the left of the game's screen and above it.</summary>
    public Vector2 Offset
    {
        get
        {
            Vector2 free = (Pixels - Size) / 2;
            return new Vector2(MathF.Floor(free.X), MathF.Floor(free.Y));
        }
    }

    /// <summary>Converts window coordinates (y down) to pixels of the game's screen (y up).</summary>
    public Vector2 FromWindow(Vector2 point)
    {
        Vector2 pixel = (point / Window * Pixels) - Offset;
        return new Vector2(pixel.X, Size.Y - pixel.Y);
    }
}
