using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The progress of a scene may be shown.</summary>
[PooledMessage]
public sealed class UpdateSceneProgressUIEvent : Message;
