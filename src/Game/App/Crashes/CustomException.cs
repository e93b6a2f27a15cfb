namespace Tilewind.App.Crashes;

/// <summary>Wraps a log line as an exception whose stack trace is that of the logging call.</summary>
public sealed class CustomException(string message, string stackTrace) : Exception(message)
{
    public override string StackTrace { get; } = stackTrace;
}
