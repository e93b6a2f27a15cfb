using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>An action that takes a whole tile off the board.</summary>
public interface ITileRemovalAction : IStateRemovalAction
{
    bool DoesTileStateSatisfy(Predicate<TileState> predicate);
}
