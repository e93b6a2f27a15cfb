namespace Engine.Loop;

/// <summary>One line of the log. The source is the object that wrote it, if it said so.</summary>
public sealed record LogEntry(LogSeverity Severity, string Text, object? Source, Exception? Failure)
{
    public override string ToString() => Failure is null ? $"{Severity}: {Text}" : $"{Severity}: {Failure}";
}
