/*
 * Makes the simulation wait while the tile reacts, and reports its remaining AdjacentHp to the
 * assist as SlotMachine goal units.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class SlotMachineTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.SlotMachine)
{
    public override bool ShouldDelaySimulationOnReaction => true;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.SlotMachine, GetParam(TileParamEnum.AdjacentHp)));
}
