/*
 * Frame that may hold an animal, tracked by the AnimalMod state; a hit first releases the animal
 * and then damages the frame.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class FrameTile(TileSeed seed) : Tile(seed, TileSpeciality.Frame)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Animal, GetParam(TileParamEnum.AdjacentHp)));

    /// <summary>A hit also drives out the animal, which moves on to another frame or comes free.</summary>
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        // An empty frame skips straight to the ordinary hit.
        if (IsAnyOf(TileState.AnimalMod))
        {
            // Clearing the flag at once keeps a second hit from releasing the same animal again.
            Remove(TileState.AnimalMod);
            simulationContext.Handler.AddAction(new ActionRemoveState(
                Id,
                hitContext.Coords,
                TileState.AnimalMod,
                hitContext.HitWaitParams,
                GoalType.None));
            // Tells the pop system which frame was hit, along with its wait parameters.
            simulationContext.PopSystem.MarkAnimalReceivedDamage(hitContext.Coords, Id, hitContext.HitWaitParams);
        }

        return TakeAdjacentHit(simulationContext, hitContext);
    }
}
