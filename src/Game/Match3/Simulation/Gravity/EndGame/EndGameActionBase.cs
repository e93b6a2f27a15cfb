using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity.EndGame;

/// <summary>One step of the end of a won level.</summary>
internal abstract class EndGameActionBase
{
    /// <summary>Whether the step is done; until then it runs again and again.</summary>
    public bool Completed { get; protected set; }

    public abstract void Execute(SimulationContext context, int remainingMoves);

    protected static Hit<Tile> MakeEndGameHit(Cell cell) => new(cell.Tile, DamageSource.EndGame) { Coords = cell.Coords };

    protected static Tile CreateEndGameTile(Grid grid, Cell cell, TileAsset asset) => TileFactory.CreateTile(
        grid.TilesSpawnedCount++,
        asset,
        new TileOrigin(Creator.EndGame, cell),
        TileKinds.None,
        parameters: null);
}
