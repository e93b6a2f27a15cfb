/*
 * Severities for DebugActionNode, which logs only on Error, Assert and Exception.
 */
namespace Tilewind.Meta.Scripting.Graphs.Control;

public enum DebugLogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
