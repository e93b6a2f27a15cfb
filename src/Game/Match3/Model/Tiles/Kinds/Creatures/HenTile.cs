/*
 * Hen that releases three chickens. AddMandatoryParamsTile stores what to spawn and how many, and
 * CreateTileFromReaction later reads the stored asset to build each one.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class HenTile(TileSeed seed) : Tile(seed, TileSpeciality.Hen)
{
    public const int ChickenSpawnCount = 3;
    public const int MaxChickenSkinIndex = 2;

    /// <summary>
    /// Hits on the hen plus the chickens to come: AdjacentHp 1 gives 1 + 3 = 4.
    /// </summary>
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Chicken, GetParam(TileParamEnum.AdjacentHp) + ChickenSpawnCount));

    public override void AddMandatoryParamsTile()
    {
        SetParam(TileParamEnum.TileToSpawnFromReaction, (int)TileAsset.Chicken);
        SetParam(TileParamEnum.TileCreateCountForReaction, ChickenSpawnCount);
        base.AddMandatoryParamsTile();
    }

    /// <summary>Every chicken looks different.</summary>
    public override (Tile? Tile, TileAsset Asset, GoalType Goal) CreateTileFromReaction(int id, Cell cell, int index)
    {
        // Without the spawn parameter there is no asset to build, so the base class decides.
        if (!HasParam(TileParamEnum.TileToSpawnFromReaction))
            return base.CreateTileFromReaction(id, cell, index);

        TileAsset asset = (TileAsset)GetParam(TileParamEnum.TileToSpawnFromReaction);
        // Indexes 0, 1 and 2 give skins 0, 1 and 2; anything higher stays at 2 and negatives
        // become 0.
        List<TileParam> look = [new TileParam(TileParamEnum.Skin, Math.Clamp(index, 0, MaxChickenSkinIndex))];
        Tile chicken = TileFactory.CreateTileByAsset(id, asset, new TileOrigin(Creator.Item, cell), TileKinds.None, look);
        return (chicken, asset, GoalType.None);
    }
}
