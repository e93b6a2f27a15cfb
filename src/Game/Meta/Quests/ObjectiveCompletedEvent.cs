using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when an objective is completed.</summary>
[PooledMessage]
public sealed class ObjectiveCompletedEvent : Message<ObjectiveData>;
