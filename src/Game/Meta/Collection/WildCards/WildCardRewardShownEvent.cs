using Tilewind.App.Messages;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Sent when the screen of a new wild card shows its title.</summary>
[PooledMessage]
public sealed class WildCardRewardShownEvent : Message;
