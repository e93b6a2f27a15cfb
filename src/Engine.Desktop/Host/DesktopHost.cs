using System.Runtime.InteropServices;

namespace Engine.Desktop.Host;

/// <summary>Runs a game in a window of the desktop, or without any display.</summary>
public static class DesktopHost
{
    private const string DriverVariable = "SDL_VIDEODRIVER";
    private const string WithoutDisplayAdvice = $"Set {DriverVariable}=offscreen to run the game without one.";

    /// <summary>True where pictures are drawn without any display.</summary>
    internal static bool IsOffscreen => Environment.GetEnvironmentVariable(DriverVariable) == "offscreen";

    /// <summary>Runs until the game ends. The number is the program's exit code: 0 when all went well.</summary>
    public static int Run(HostOptions options)
    {
        if (!HasDisplay())
        {
            Console.Error.WriteLine($"There is no display to open a window on. {WithoutDisplayAdvice}");
            return 1;
        }

        GameWindow? window = null;
        try
        {
            options.Check?.Invoke();
            window = new GameWindow(options);
            if (!IsSet(DriverVariable) && Sdl.VideoDriver is "offscreen" or "dummy")
                throw new StartException($"The display does not answer. {WithoutDisplayAdvice}");

            using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, window.ExitOnSignal);
            using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, window.ExitOnSignal);
            using var hangup = PosixSignalRegistration.Create(PosixSignal.SIGHUP, window.ExitOnSignal);
            window.Run();

            // The game has saved and closed its devices. The window is left to the system: some software renderers hang when
            // they are closed, and the process would keep the data folder locked.
            return window.ExitCode;
        }
        catch (StartException mistake)
        {
            window?.Dispose();
            Console.Error.WriteLine(mistake.Message);

            // A run with a fixed number of frames is unattended, so a message box would never be closed.
            if (!IsOffscreen && options.Frames is null)
                Sdl.ShowError(options.Title, mistake.Message);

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
