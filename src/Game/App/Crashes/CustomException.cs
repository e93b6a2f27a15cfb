namespace Tilewind.App.Crashes;

/// <summary>A line of the log as a failure: its trace is where the line was written.</summary>
public sealed class CustomException(string message, string stackTrace) : Exception(message)
{
    public override string StackTrace { get; } = stackTrace;
}
