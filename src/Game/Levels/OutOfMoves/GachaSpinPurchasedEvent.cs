using FBConfig;
using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The prize wheel was turned; brings whether it was paid for, and the price.</summary>
[PooledMessage]
public sealed class GachaSpinPurchasedEvent : Message<bool, Price>;
