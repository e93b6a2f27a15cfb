using Tilewind.App.Messages;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>A new tile, usually a booster, has appeared on its cell.</summary>
public sealed class PowerupCreatedEvent : Message<Tile>;
