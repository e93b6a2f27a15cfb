using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when a quest starts.</summary>
[PooledMessage]
public sealed class QuestStartedEvent : Message<QuestData>;
