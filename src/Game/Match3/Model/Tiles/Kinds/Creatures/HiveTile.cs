/*
 * Hive that releases one bee, set up through its spawn parameters, and limits when boosters apply
 * to it.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class HiveTile(TileSeed seed) : Tile(seed, TileSpeciality.Hive)
{
    public const int BeeSpawnCount = 1;

    public override void AddMandatoryParamsTile()
    {
        SetParam(TileParamEnum.TileToSpawnFromReaction, (int)TileAsset.Bee);
        SetParam(TileParamEnum.TileCreateCountForReaction, BeeSpawnCount);
        base.AddMandatoryParamsTile();
    }

    /// <summary>Boosters apply as long as there are bees inside.</summary>
    public override bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid) =>
        IsUnderChainIceOrSand() || GetParam(TileParamEnum.BeeHiveOutOfBeesFlag) < 1;
}
