namespace Tilewind.App.Logging;

/// <summary>A failure that was logged.</summary>
public sealed record LogEventItem(string Condition, string Stacktrace);
