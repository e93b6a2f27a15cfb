using Tilewind.App.Messages;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Sent when the player has used a booster from outside the board.</summary>
[PooledMessage]
public sealed class BoosterUsedEvent : Message<BoosterItem>;
