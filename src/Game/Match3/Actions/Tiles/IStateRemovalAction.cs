using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>An action that takes states of tiles off the board, with the tile or without it.</summary>
public interface IStateRemovalAction
{
    bool RemovesAnyOf(TileState state);
}
