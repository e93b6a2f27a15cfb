using System.Numerics;
using Engine.Values;

namespace Engine.Desktop.Host;

/// <summary>How the game is run.</summary>
public sealed record HostOptions
{
    public required string Title { get; init; }

    /// <summary>Runs before the window opens, and refuses the start with a <see cref="StartException"/>.</summary>
    public Action? Check { get; init; }

    /// <summary>Builds the first scene, once the loop runs.</summary>
    public required Action Start { get; init; }

    /// <summary>Polled every frame for a link that a second instance of the program has handed over.</summary>
    public Func<string?>? TakeLink { get; init; }

    /// <summary>Ends after this many frames, each a sixtieth of a second of game time, as fast as they are drawn.</summary>
    public int? Frames { get; init; }

    /// <summary>The PNG file for the last frame.</summary>
    public string? ScreenshotFile { get; init; }

    /// <summary>The size of the window; without one it suits the display.</summary>
    public Vector2? Size { get; init; }

    /// <summary>The colour of the letterbox bars.</summary>
    public Tint Surround { get; init; } = Tint.Black;
}
