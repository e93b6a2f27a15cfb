using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class MoneyBagTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.MoneyBag)
{
    public const int MoneyBagHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.MoneyBag, MoneyBagHp));
}
