using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class ChickenTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Chicken)
{
    public const int ChickenHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Chicken, ChickenHp));
}
