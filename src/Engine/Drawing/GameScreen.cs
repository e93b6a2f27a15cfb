using System.Numerics;
using Engine.Loop;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>The part of the window that the game fills, in pixels. Without a window it is 1080 x 1920.</summary>
public static class GameScreen
{
    private static readonly ProcessValue<Vector2> s_size = new(new Vector2(1080, 1920));

    private static readonly ProcessValue<Action<Vector2, bool>?> s_changeWanted = new(null);

    private static readonly ProcessValue<int?> s_completePictures = new(null);

    private static readonly ProcessValue<ScreenDissolve> s_dissolve = new(default);

    /// <summary>Raised with the window size that the game asks for, and whether it should fill the display.</summary>
    public static event Action<Vector2, bool> ChangeWanted
    {
        add => s_changeWanted.Value += value;
        remove => s_changeWanted.Value -= value;
    }

    public static Vector2 Size => s_size.Value;

    /// <summary>How many frames were shown with all their textures loaded; null if no host shows any. Set by the host.</summary>
    public static int? CompletePictures
    {
        get => s_completePictures.Value;
        set => s_completePictures.Value = value;
    }

    /// <summary>The last one that was started. The host draws it.</summary>
    public static ScreenDissolve Dissolving => s_dissolve.Value;

    public static float Width => Size.X;

    public static float Height => Size.Y;

    /// <summary>The area that no notch or system bar covers. On a desktop that is the whole screen.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>
    /// Returns whether a picture without missing textures has been shown since this call, or the wait is over. If no host
    /// shows pictures, that is true at once.
    /// </summary>
    public static Func<bool> ExpectCompletePicture(double longestSeconds)
    {
        int? before = CompletePictures;
        double latest = FrameTime.UnscaledNow + longestSeconds;
        return () => before is null || CompletePictures > before || FrameTime.UnscaledNow >= latest;
    }

    /// <summary>Lets the last frame fade out over the next ones, so that what is changed now is not a hard cut.</summary>
    /// <remarks>Only the picture lags behind: the new state runs and takes input at once.</remarks>
    public static void Dissolve(double seconds) => s_dissolve.Value = new ScreenDissolve(FrameTime.UnscaledNow, seconds);

    /// <summary>Asks the window for another size. <see cref="Size"/> changes once the window has been resized.</summary>
    public static void WantSize(Vector2 size, bool fullScreen) => s_changeWanted.Value?.Invoke(size, fullScreen);

    /// <summary>Sets the screen size. Called by the host and by tests.</summary>
    public static void Resize(Vector2 size) => s_size.Value = Vector2.Max(size, Vector2.One);
}
