using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class BirdTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Bird)
{
    public const int BirdHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Bird, BirdHp));
}
