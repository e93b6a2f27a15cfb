using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>A task of a scene is done; brings its id.</summary>
[PooledMessage]
public sealed class EpisodicTaskCompletedEvent : Message<string>;
