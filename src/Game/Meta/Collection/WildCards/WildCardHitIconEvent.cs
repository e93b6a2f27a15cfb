using Tilewind.App.Messages;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Sent when a new wild card has reached its button.</summary>
[PooledMessage]
public sealed class WildCardHitIconEvent : Message;
