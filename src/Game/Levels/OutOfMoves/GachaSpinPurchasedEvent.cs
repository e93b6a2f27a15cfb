using FBConfig;
using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sent when the prize wheel is spun. <c>Arg0</c> is true for a paid spin, <c>Arg1</c> is the price.</summary>
[PooledMessage]
public sealed class GachaSpinPurchasedEvent : Message<bool, Price>;
