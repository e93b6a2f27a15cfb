using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>The player has ended a quest.</summary>
[PooledMessage]
public sealed class QuestCompletedEvent : Message<QuestData>;
