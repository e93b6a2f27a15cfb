namespace Engine.Desktop.Host;

/// <summary>Runs a game in a window of the desktop, or without any display.</summary>
public static class DesktopHost
{
    private const string DriverVariable = "SDL_VIDEODRIVER";

    /// <summary>True where pictures are drawn without any display.</summary>
    internal static bool IsOffscreen => Environment.GetEnvironmentVariable(DriverVariable) == "offscreen";

    /// <summary>Runs until the game ends. The number is the program's exit code: 0 when all went well.</summary>
    public static int Run(HostOptions options)
    {
        if (!HasDisplay())
        {
            Console.Error.WriteLine(
                $"There is no display to open a window on. Set {DriverVariable}=offscreen to run the game without one.");
            return 1;
        }

        try
        {
            using var window = new GameWindow(options);
            window.Run();
            return window.ExitCode;
        }
        catch (StartException mistake)
        {
            Console.Error.WriteLine(mistake.Message);
            return 1;
        }
    }

    private static bool HasDisplay()
    {
        if (!OperatingSystem.IsLinux() || IsSet(DriverVariable))
            return true;

        return IsSet("DISPLAY") || IsSet("WAYLAND_DISPLAY");
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
