/*
 * Tracks a node's latest start; Waiting is the default before any.
 */
namespace Tilewind.Meta.Scripting.Graphs;

public enum RunningState
{
    Waiting = 0,
    Running = 1,
    Finished = 2,
    Canceled = 3,
}
