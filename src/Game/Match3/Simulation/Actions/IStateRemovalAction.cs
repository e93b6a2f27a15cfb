using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>An action that takes states of tiles off the board, with the tile or without it.</summary>
public interface IStateRemovalAction
{
    bool RemovesAnyOf(TileState state);
}
