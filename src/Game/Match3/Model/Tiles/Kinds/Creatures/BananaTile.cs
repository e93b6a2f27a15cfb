/*
 * Banana that reports a fixed one for its goal and reads no parameter.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class BananaTile(TileSeed seed) : Tile(seed, TileSpeciality.Banana)
{
    public const int BananaHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Banana, BananaHp));
}
