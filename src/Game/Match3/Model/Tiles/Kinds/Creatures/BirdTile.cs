/*
 * Bird that reports one for the goal that its egg also counts towards.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class BirdTile(TileSeed seed) : Tile(seed, TileSpeciality.Bird)
{
    public const int BirdHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Bird, BirdHp));
}
