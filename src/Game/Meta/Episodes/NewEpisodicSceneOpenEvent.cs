using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>A new scene is open; brings its id.</summary>
[PooledMessage]
public sealed class NewEpisodicSceneOpenEvent : Message<string>;
