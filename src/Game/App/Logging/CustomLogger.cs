/*
 * Forwards each call unchanged to a CustomMobileLogger of its own, so that users such as
 * CustomLoggerHandler depend on ILogger and not on where the lines go.
 */
namespace Tilewind.App.Logging;

/// <summary>Hands every line on to the log of the device.</summary>
public sealed class CustomLogger : ILogger
{
    private readonly CustomMobileLogger _platFormLogger = new();

    public void Log(string message) => _platFormLogger.Log(message);

    public void Log(string tag, string message) => _platFormLogger.Log(tag, message);

    public void LogWarning(string tag, string message) => _platFormLogger.LogWarning(tag, message);

    public void LogError(string tag, string message) => _platFormLogger.LogError(tag, message);
}
