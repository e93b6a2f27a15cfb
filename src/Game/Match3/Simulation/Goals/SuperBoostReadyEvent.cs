using Tilewind.App.Messages;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>Sent when the super boost is full and its fill animation has been shown.</summary>
[PooledMessage]
public sealed class SuperBoostReadyEvent : Message;
