namespace Tilewind.Core.StateMachines;

/// <summary>A state's answer to an event.</summary>
public enum ProcessState
{
    /// <summary>The event is not for this state.</summary>
    Denied = 0,

    /// <summary>The event is handled, and the machine moves on.</summary>
    Done = 1,

    /// <summary>The event is handled, and the machine stays.</summary>
    Processed = 2,
}
