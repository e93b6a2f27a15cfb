using Tilewind.App.Messages;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>The super boost is full, and the player has seen it fill.</summary>
[PooledMessage]
public sealed class SuperBoostReadyEvent : Message;
