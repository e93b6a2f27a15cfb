using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>A task of an episode was completed.</summary>
[PooledMessage]
public sealed class EpisodeTaskCompletedEvent : Message
{
    public string? TaskUid { get; set; }
}
