using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Runs the actions of a quest objective when it starts.</summary>
[PooledMessage]
public sealed class ExecuteObjectiveActions : Message<ObjectiveActionsData>;
