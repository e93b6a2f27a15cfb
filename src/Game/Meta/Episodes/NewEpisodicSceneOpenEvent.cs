using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when a scene has been opened and made the current one. <c>Arg0</c> is its uid.</summary>
[PooledMessage]
public sealed class NewEpisodicSceneOpenEvent : Message<string>;
