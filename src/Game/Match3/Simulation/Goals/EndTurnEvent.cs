using Tilewind.App.Messages;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>A move has been simulated; it brings the goals that are left.</summary>
[PooledMessage]
public sealed class EndTurnEvent : Message<GoalState>;
