using Tilewind.App.Messages;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>A tile has left the board that the player sees.</summary>
public sealed class TileCollectedEvent : Message<Tile>;
