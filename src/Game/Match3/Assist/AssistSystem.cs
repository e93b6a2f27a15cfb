using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Assist;

/// <summary>Chooses the colours of new tiles, and shuffles a board without a move.</summary>
public sealed partial class AssistSystem
{
    /// <summary>Gives every undefined tile a colour.</summary>
    public void DefineTiles(
        Grid grid,
        IRootSimulationHandler handler,
        SimulationInputParams inputParams,
        AssistParams? assistParams,
        GoalsSystem goalsSystem,
        int iteration)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is not { Kind: TileKinds.Undefined } tile)
                continue;

            tile.SetKind(inputParams.UsedKinds.DeterministicRandomInSelf(), grid, cell);
            handler.OnTileKindDefined(tile.Id, tile.Kind);
        }
    }

    /// <summary>Moves the tiles so that there is a move but no match; false when that can't be done.</summary>
    public bool Shuffle(GameSimulation simulation, Grid grid, IRootSimulationHandler handler, bool byBooster) => false;

    public void CleanDuplicatePutSet()
    {
    }
}
