using Tilewind.App.Messages;

namespace Tilewind.Meta.Social;

/// <summary>Sent when an item has arrived in the inbox. It carries the time and the other player's action.</summary>
[PooledMessage]
public sealed class NewInboxItemEvent : Message<long, UserActionType>;
