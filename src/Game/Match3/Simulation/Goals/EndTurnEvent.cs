using Tilewind.App.Messages;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>Sent when a move has been simulated. It carries the remaining goals.</summary>
[PooledMessage]
public sealed class EndTurnEvent : Message<GoalState>;
