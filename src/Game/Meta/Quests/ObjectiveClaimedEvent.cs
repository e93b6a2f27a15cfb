using FBConfig;
using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when the player claims an objective's reward.</summary>
[PooledMessage]
public sealed class ObjectiveClaimedEvent : Message<QuestObjectiveConfig>;
