using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when an objective starts that has actions to run.</summary>
[PooledMessage]
public sealed class ExecuteObjectiveActions : Message<ObjectiveActionsData>;
