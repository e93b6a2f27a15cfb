using FBConfig;
using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>The player has taken the reward for a part of a quest.</summary>
[PooledMessage]
public sealed class ObjectiveClaimedEvent : Message<QuestObjectiveConfig>;
