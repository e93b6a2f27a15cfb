using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>Sent when the sweepstakes progress reaches a prize.</summary>
[PooledMessage]
public sealed class SweepstakesMilestoneReachedEvent : Message;
