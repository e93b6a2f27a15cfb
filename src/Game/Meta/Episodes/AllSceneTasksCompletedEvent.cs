using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when the last task of a scene has been recorded. <c>Arg0</c> is the scene's uid.</summary>
[PooledMessage]
public sealed class AllSceneTasksCompletedEvent : Message<string>;
