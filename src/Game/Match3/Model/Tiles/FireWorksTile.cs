/*
 * Fireworks tile that asks for the simulation to be delayed on its reaction and reports AdjacentHp
 * as its number for the fireworks goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class FireWorksTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.FireWorks)
{
    public override bool ShouldDelaySimulationOnReaction => true;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.FireWorks, GetParam(TileParamEnum.AdjacentHp)));
}
