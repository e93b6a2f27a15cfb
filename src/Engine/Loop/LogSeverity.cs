/*
 * Names the kind of a LogEntry, whose ToString prints it first.
 */
namespace Engine.Loop;

public enum LogSeverity
{
    Info,
    Warning,
    Error,
    Exception,
}
