using Tilewind.App.Messages;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>A new wild card has reached its button.</summary>
[PooledMessage]
public sealed class WildCardHitIconEvent : Message;
