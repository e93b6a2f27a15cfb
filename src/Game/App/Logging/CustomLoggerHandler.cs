/*
 * Turns an engine log call into one line of text and passes it to the ILogger method that fits its
 * severity. Without a given logger it uses a CustomLogger.
 */
using System.Globalization;

namespace Tilewind.App.Logging;

/// <summary>Writes lines of the engine's log to a log outside the game, under one tag.</summary>
public sealed class CustomLoggerHandler(ILogger logger)
{
    private const string Tag = "StoneMoth";

    private readonly ILogger _customLogger = logger;

    public CustomLoggerHandler()
        : this(new CustomLogger())
    {
    }

    /// <summary>
    /// The context is accepted but not written.
    /// </summary>
    public void LogFormat(LogSeverity logType, object? context, string format, params object?[] args)
    {
        try
        {
            string line = string.Format(CultureInfo.InvariantCulture, format, args) + " ";
            Write(logType, line);
        }
        catch (FormatException failure)
        {
            // A format that doesn't fit its arguments, such as "{1}" with a single one, is logged
            // as an error in place of the line, so the caller gets no exception.
            _customLogger.LogError(Tag, $"{failure.Message}\n\t{failure.StackTrace}");
        }
    }

    public void LogException(Exception exception, object? context) =>
        _customLogger.LogError(Tag, $"{exception.Message}\n\t{exception.StackTrace} ");

    private void Write(LogSeverity logType, string line)
    {
        switch (logType)
        {
            case LogSeverity.Error or LogSeverity.Exception:
                _customLogger.LogError(Tag, line);
                break;
            case LogSeverity.Warning:
                _customLogger.LogWarning(Tag, line);
                break;
            case LogSeverity.Info:
                _customLogger.Log(Tag, line);
                break;
            default:
                // A severity without a case is itself reported as an error, and the line is not
                // written.
                LogException(new ArgumentOutOfRangeException(nameof(logType), logType, null), null);
                break;
        }
    }
}
