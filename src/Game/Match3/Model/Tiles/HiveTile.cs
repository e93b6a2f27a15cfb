/*
 * Hive that releases bees: AddMandatoryParamsTile overwrites the spawn parameters with one bee,
 * then lets the base class add its own.
 */
namespace Tilewind.Match3.Model.Tiles;

public sealed class HiveTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Hive)
{
    public const int BeeSpawnCount = 1;

    public override void AddMandatoryParamsTile()
    {
        SetParam(TileParamEnum.TileToSpawnFromReaction, (int)TileAsset.Bee);
        SetParam(TileParamEnum.TileCreateCountForReaction, BeeSpawnCount);
        base.AddMandatoryParamsTile();
    }
}
