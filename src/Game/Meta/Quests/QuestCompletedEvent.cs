using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when a quest is completed.</summary>
[PooledMessage]
public sealed class QuestCompletedEvent : Message<QuestData>;
