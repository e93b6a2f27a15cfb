using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>The last task of a scene is done; brings the id of the scene.</summary>
[PooledMessage]
public sealed class AllSceneTasksCompletedEvent : Message<string>;
