using Tilewind.App.Messages;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Sent when the screen of a new wild card has closed.</summary>
[PooledMessage]
public sealed class WildCardRewardAnimationFinishedEvent : Message;
