using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>
/// Tells a scene's graph to show a task as done. <see cref="TaskUid"/> is the name of the task's build button, or "task_0"
/// for the starting state. <see cref="EpisodicTaskCompletedEvent"/> reports the saved progress.
/// </summary>
[PooledMessage]
public sealed class EpisodeTaskCompletedEvent : Message
{
    public string? TaskUid { get; set; }
}
