using System.Globalization;
#if DEVELOPER
using Tilewind.DevTools;
#endif

namespace Tilewind.Desktop;

/// <summary>The switches of the command line.</summary>
internal sealed record ProgramOptions
{
    public const string Usage = """
        Tilewind [switches] [link]
          tilewind://...       opens the link, in the running game if there is one
          --help               prints this text
          --data FOLDER        keeps the save in this folder
          --seed N             fixes the random numbers
          --quick-action ID    starts as from this item of the icon's menu
          --frames N           ends after N frames
          --screenshot FILE    writes the last frame as a PNG picture
        Tried on Linux, and on Windows only through Wine. The build for macOS was never run.
        """
#if DEVELOPER
        + DeveloperOptions.Usage
#endif
        ;

#if DEVELOPER
    public DeveloperOptions Developer { get; private init; } = new();

#endif
    public int? Frames { get; private init; }

    public string? ScreenshotFile { get; private init; }

    /// <summary>The link that the system opened the program with.</summary>
    public string? Link { get; private init; }

    public string? QuickAction { get; private init; }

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

#if DEVELOPER
            if (options.Developer.With(name) is { } developer)
            {
                options = options with { Developer = developer };
                continue;
            }

#endif
            string? value = ++i < arguments.Count ? arguments[i] : null;
            if (value is null)
                mistake = $"'{name}' is unknown or needs a value";
            else if (options.With(name, value) is { } next)
                options = next;
            else
                mistake = NotUnderstood($"{name} {value}");

            if (mistake.Length > 0)
                return null;
        }

        return options;
    }

    /// <summary>The message about a switch with a value that makes no sense.</summary>
    public static string NotUnderstood(string argument) => $"'{argument}' is not understood";

    private static bool CanBeFolder(string value) => !string.IsNullOrWhiteSpace(value) && !File.Exists(value);

    private ProgramOptions? With(string name, string value)
    {
        bool isNumber = int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out int number);
        return name switch
        {
            "--frames" when isNumber && number > 0 => this with { Frames = number },
            "--seed" when isNumber => this with { Seed = number },
            "--screenshot" when !string.IsNullOrWhiteSpace(value) => this with { ScreenshotFile = Path.GetFullPath(value) },
            "--quick-action" => this with { QuickAction = value },
            "--data" when CanBeFolder(value) => this with { DataFolder = Path.GetFullPath(value) },
#if DEVELOPER
            _ when Developer.With(name, value) is { } developer => this with { Developer = developer },
#endif
            _ => null,
        };
    }
}
