namespace Tilewind.App.Logging;

/// <summary>Writes straight to the device's log, which on a desktop is the error stream.</summary>
public sealed class CustomMobileLogger : ILogger
{
    public void Log(string message) => Log("", message);

    public void Log(string tag, string message) => Write("debug", tag, message);

    public void LogWarning(string tag, string message) => Write("warning", tag, message);

    public void LogError(string tag, string message) => Write("error", tag, message);

    private static void Write(string level, string tag, string message) => Console.Error.WriteLine($"{level} {tag}: {message}");
}
