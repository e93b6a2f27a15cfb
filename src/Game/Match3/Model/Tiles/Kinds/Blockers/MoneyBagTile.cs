/*
 * Money bag that always reports one for its goal, whatever its parameters hold.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class MoneyBagTile(TileSeed seed) : Tile(seed, TileSpeciality.MoneyBag)
{
    public const int MoneyBagHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.MoneyBag, MoneyBagHp));
}
