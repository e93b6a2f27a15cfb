/*
 * Stores a banana and a count of one as what the tile's reaction creates, and lists as its assist
 * goal as many bananas as RestoresCount holds.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

/// <summary>Throws a banana each time it is hit.</summary>
public class MonkeyTile : Tile
{
    public const int BananaSpawnCount = 1;

    public MonkeyTile(TileSeed seed)
        : this(seed, TileSpeciality.Monkey)
    {
    }

    /// <summary>
    /// Lets a subclass keep the banana behaviour under a speciality of its own.
    /// </summary>
    protected MonkeyTile(TileSeed seed, TileSpeciality speciality)
        : base(seed, speciality)
    {
    }

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Banana, GetParam(TileParamEnum.RestoresCount)));

    public override void AddMandatoryParamsTile()
    {
        SetParam(TileParamEnum.TileToSpawnFromReaction, (int)TileAsset.Banana);
        SetParam(TileParamEnum.TileCreateCountForReaction, BananaSpawnCount);
        base.AddMandatoryParamsTile();
    }
}
