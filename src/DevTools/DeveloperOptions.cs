using System.Globalization;
using System.Numerics;
using Tilewind.DevTools.Measuring;

namespace Tilewind.DevTools;

/// <summary>The command-line switches that only a developer's build understands.</summary>
public sealed record DeveloperOptions
{
    public const string Usage = """

          --debug              adds the debug tools to the game, and prints the whole log
          --show NAME          shows one screen, modal, tile or effect on its own; --show list prints all names
          --level NAME         opens a level; with --seed, moves drawn by that number are played
          --size WxH           the size of the window, as in 540x960
          --play ID            starts the game and goes to that level, as in level1
          --tour FOLDER        opens no window, keeps a picture of every screen and modal, and checks their texts
          --serve PORT         opens no window, and hosts the servers' stand-in on this machine for several games
          --check              opens no window, checks the configuration and all levels, and fails if they have errors
          --measure WHAT       prints figures of this process and ends: first-tap, round for frames and memory, or hour
          --levels-won N       begins an empty data folder with a player who has won N levels and needs no tutorials
        """;

    /// <summary>Enough for every display, and small enough for every graphics card.</summary>
    private const int LongestSide = 8192;

    /// <summary>The gallery page or template to show on its own; null plays the game.</summary>
    public string? Show { get; private init; }

    /// <summary>The level to open without the game around it.</summary>
    public string? Level { get; private init; }

    /// <summary>The level that the game goes to after its start.</summary>
    public string? Play { get; private init; }

    /// <summary>Where the tour puts its pictures; null for no tour.</summary>
    public string? TourFolder { get; private init; }

    /// <summary>The port on which to host the stand-in, in place of running the game.</summary>
    public int? ServePort { get; private init; }

    /// <summary>What to measure; null for nothing.</summary>
    public Measurement? Measure { get; private init; }

    /// <summary>The progress of the player who is created if there is no saved game; null for a new player.</summary>
    public int? LevelsWon { get; private init; }

    /// <summary>The size of the window; null suits the display.</summary>
    public Vector2? Size { get; private init; }

    /// <summary>Whether to check the content in place of running the game.</summary>
    public bool ChecksContent { get; private init; }

    /// <summary>Whether the game runs with the debug tools.</summary>
    public bool HasDebugTools { get; private init; }

    /// <summary>Returns the options with a switch that takes no value, or null if there is no such switch.</summary>
    public DeveloperOptions? With(string name) => name switch
    {
        "--debug" => this with { HasDebugTools = true },
        "--check" => this with { ChecksContent = true },
        _ => null,
    };

    /// <summary>Returns the options with one more switch, or null if the switch or its value is not understood.</summary>
    public DeveloperOptions? With(string name, string value) => name switch
    {
        "--show" => this with { Show = value },
        "--level" => this with { Level = value },
        "--play" => this with { Play = value },
        "--measure" when ReadMeasurement(value) is { } what => this with { Measure = what },
        "--levels-won" when ushort.TryParse(value, CultureInfo.InvariantCulture, out ushort won) => this with { LevelsWon = won },
        "--size" when ReadSize(value) is { } size => this with { Size = size },
        "--tour" when CanBeFolder(value) => this with { TourFolder = Path.GetFullPath(value) },
        "--serve" when ushort.TryParse(value, CultureInfo.InvariantCulture, out ushort port) => this with { ServePort = port },
        _ => null,
    };

    /// <summary>Returns whether a value can name a folder, which need not exist yet.</summary>
    private static bool CanBeFolder(string value) => !string.IsNullOrWhiteSpace(value) && !File.Exists(value);

    private static Measurement? ReadMeasurement(string text) => text switch
    {
        "first-tap" => Measurement.FirstTap,
        "round" => Measurement.Round,
        "hour" => Measurement.Hour,
        _ => null,
    };

    private static Vector2? ReadSize(string text)
    {
        string[] sides = text.Split('x');
        bool isSize = sides.Length == 2
            & int.TryParse(sides[0], NumberStyles.None, CultureInfo.InvariantCulture, out int width)
            & int.TryParse(sides[^1], NumberStyles.None, CultureInfo.InvariantCulture, out int height);
        return isSize && width is > 0 and <= LongestSide && height is > 0 and <= LongestSide ? new Vector2(width, height) : null;
    }
}
