using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>An action that takes a whole tile off the board.</summary>
public interface ITileRemovalAction : IStateRemovalAction
{
    bool DoesTileStateSatisfy(Predicate<TileState> predicate);
}
