using Tilewind.App.Messages;

namespace Tilewind.Meta.GameEvents;

/// <summary>The bar of the sweepstakes has reached a prize.</summary>
[PooledMessage]
public sealed class SweepstakesMilestoneReachedEvent : Message;
