using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>A part of a quest is done.</summary>
[PooledMessage]
public sealed class ObjectiveCompletedEvent : Message<ObjectiveData>;
