/*
 * Chicken that reports one for the goal that its hen also counts towards.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class ChickenTile(TileSeed seed) : Tile(seed, TileSpeciality.Chicken)
{
    public const int ChickenHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Chicken, ChickenHp));
}
