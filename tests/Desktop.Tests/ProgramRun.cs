using System.Diagnostics;

namespace Tilewind.Desktop.Tests;

/// <summary>Runs the program as a player would, without a display.</summary>
internal static class ProgramRun
{
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(8);

    public static (int ExitCode, string Errors) Start(string? videoDriver, params string[] switches) =>
        Run(videoDriver, switches, static _ => { });

    /// <summary>Starts the program, and asks it to end as the system does when the user logs out.</summary>
    /// <param name="sign">The file whose appearance tells that the game runs.</param>
    /// <param name="switches">The command line.</param>
    public static (int ExitCode, string Errors) StartAndTerminate(string sign, params string[] switches) =>
        Run("offscreen", switches, program =>
        {
            SpinWait.SpinUntil(() => File.Exists(sign) || program.HasExited, s_patience);
            Process.Start("kill", ["-TERM", $"{program.Id}"]).WaitForExit();
        });

    private static (int ExitCode, string Errors) Run(string? videoDriver, string[] switches, Action<Process> disturb)
    {
        var start = new ProcessStartInfo("dotnet") { RedirectStandardError = true };
        start.ArgumentList.Add(Path.Combine(AppContext.BaseDirectory, "Tilewind.dll"));
        foreach (string argument in switches)
            start.ArgumentList.Add(argument);

        start.Environment["SDL_VIDEODRIVER"] = videoDriver;
        start.Environment["ALSOFT_DRIVERS"] = "null";
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");
        using Process program = Process.Start(start)!;
        Task<string> errors = program.StandardError.ReadToEndAsync();
        disturb(program);
        if (!program.WaitForExit(s_patience))
            program.Kill();

        program.WaitForExit();
        return (program.ExitCode, errors.GetAwaiter().GetResult());
    }
}
