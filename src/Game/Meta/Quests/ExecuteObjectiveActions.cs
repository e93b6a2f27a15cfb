using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Carries out what belongs to a part of a quest that begins.</summary>
[PooledMessage]
public sealed class ExecuteObjectiveActions : Message<ObjectiveActionsData>;
