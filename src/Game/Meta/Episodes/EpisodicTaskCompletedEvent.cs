using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when a task has been recorded in the player's progress. <c>Arg0</c> is the task's uid.</summary>
[PooledMessage]
public sealed class EpisodicTaskCompletedEvent : Message<string>;
