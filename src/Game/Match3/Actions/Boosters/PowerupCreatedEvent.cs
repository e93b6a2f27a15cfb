using Tilewind.App.Messages;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Sent when a new tile, usually a booster, has appeared on its cell.</summary>
[PooledMessage]
public sealed class PowerupCreatedEvent : Message<Tile>;
