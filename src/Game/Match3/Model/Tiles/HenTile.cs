/*
 * Hen that releases chickens: its parameters name the tile to spawn and how many.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class HenTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Hen)
{
    public const int ChickenSpawnCount = 3;

    /// <summary>
    /// Adds the hits on the hen to the chickens that follow, so AdjacentHp 2 gives 2 + 3 = 5.
    /// </summary>
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Chicken, GetParam(TileParamEnum.AdjacentHp) + ChickenSpawnCount));

    public override void AddMandatoryParamsTile()
    {
        SetParam(TileParamEnum.TileToSpawnFromReaction, (int)TileAsset.Chicken);
        SetParam(TileParamEnum.TileCreateCountForReaction, ChickenSpawnCount);
        base.AddMandatoryParamsTile();
    }
}
