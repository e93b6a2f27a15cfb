using System.Globalization;
using System.Numerics;

namespace Tilewind.Desktop;

/// <summary>The switches of the command line.</summary>
internal sealed record ProgramOptions
{
    public const string Usage = """
        Tilewind [switches]
          --data FOLDER        keeps the save in this folder
          --seed N             fixes the random numbers
          --frames N           ends after N frames
          --screenshot FILE    writes the last frame as a PNG picture
        """
#if DEVELOPER
        + """

          --show NAME          shows one screen, modal, tile or effect on its own
          --level NAME         opens a level; with --seed, moves drawn by that number are played
          --size WxH           the size of the window, as in 540x960
          --play ID            starts the game and goes to that level, as in level1
          --tour FOLDER        plays the first levels by itself and keeps a picture of each screen in this folder
        """
#endif
        ;

    /// <summary>The part to show on its own; null plays the game.</summary>
    public string? Show { get; private init; }

    /// <summary>The level to open at once.</summary>
    public string? Level { get; private init; }

    /// <summary>The level that the game goes to after its start.</summary>
    public string? Play { get; private init; }

    /// <summary>Where the bot that plays the first levels puts its pictures; null for no bot.</summary>
    public string? TourFolder { get; private init; }

    /// <summary>The size of the window; null suits the display.</summary>
    public Vector2? Size { get; private init; }

    public int? Frames { get; private init; }

    public string? ScreenshotFile { get; private init; }

    /// <summary>The link that the system opened the program with.</summary>
    public string? Link { get; private init; }

    public string? DataFolder { get; private init; }

    public int? Seed { get; private init; }

    /// <summary>Reads the command line; the mistake says what is wrong with it.</summary>
    public static ProgramOptions? Read(IReadOnlyList<string> arguments, out string mistake)
    {
        mistake = "";
        var options = new ProgramOptions();
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i];
            if (Uri.TryCreate(name, UriKind.Absolute, out Uri? link) && !link.IsFile)
            {
                options = options with { Link = name };
                continue;
            }

            string? value = ++i < arguments.Count ? arguments[i] : null;
            if (value is null)
                mistake = $"'{name}' needs a value";
            else if (options.With(name, value) is { } next)
                options = next;
            else
                mistake = $"'{name} {value}' is not understood";

            if (mistake.Length > 0)
                return null;
        }

        return options;
    }

    private ProgramOptions? With(string name, string value)
    {
        bool isNumber = int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out int number);
        return name switch
        {
            "--frames" when isNumber && number > 0 => this with { Frames = number },
            "--seed" when isNumber => this with { Seed = number },
            "--screenshot" => this with { ScreenshotFile = Path.GetFullPath(value) },
            "--data" => this with { DataFolder = Path.GetFullPath(value) },
#if DEVELOPER
            "--show" => this with { Show = value },
            "--level" => this with { Level = value },
            "--play" => this with { Play = value },
            "--size" when ReadSize(value) is { } size => this with { Size = size },
            "--tour" => this with { TourFolder = Path.GetFullPath(value) },
#endif
            _ => null,
        };
    }

#if DEVELOPER
    private static Vector2? ReadSize(string text)
    {
        string[] sides = text.Split('x');
        bool isSize = sides.Length == 2
            & int.TryParse(sides[0], NumberStyles.None, CultureInfo.InvariantCulture, out int width)
            & int.TryParse(sides[^1], NumberStyles.None, CultureInfo.InvariantCulture, out int height);
        return isSize && width > 0 && height > 0 ? new Vector2(width, height) : null;
    }
#endif
}
