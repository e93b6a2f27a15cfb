using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>The player begins a quest.</summary>
[PooledMessage]
public sealed class QuestStartedEvent : Message<QuestData>;
