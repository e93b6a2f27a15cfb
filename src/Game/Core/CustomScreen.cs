/*
 * Init records the current screen size and sets the factor to 1; it must run before SetResolution,
 * which divides the recorded height by the wanted one.
 */
using System.Numerics;

namespace Tilewind.Core;

/// <summary>The size of the screen at the start, and how much another size differs from it.</summary>
public static class CustomScreen
{
    private static readonly ProcessValue<(int Width, int Height)> s_original = new(default);
    private static readonly ProcessValue<float> s_scaleFactor = new(0);

    public static int width => (int)GameScreen.Width;

    public static int height => (int)GameScreen.Height;

    public static int originalWidth => s_original.Value.Width;

    public static int originalHeight => s_original.Value.Height;

    public static float scaleFactor => s_scaleFactor.Value;

    public static void Init()
    {
        s_original.Value = (width, height);
        s_scaleFactor.Value = 1;
    }

    public static void SetResolution(int width, int height, bool fullScreen)
    {
        // Only heights count: from 1080 to 720 the factor is 1.5. The cast prevents integer
        // division, which would give 1.
        s_scaleFactor.Value = originalHeight / (float)height;
        GameScreen.WantSize(new Vector2(width, height), fullScreen);
    }
}
