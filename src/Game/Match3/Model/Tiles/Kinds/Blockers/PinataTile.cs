/*
 * Pinata that reports a fixed one for its goal and reads no parameter.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class PinataTile(TileSeed seed) : Tile(seed, TileSpeciality.Pinata)
{
    public const int PinataHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Pinata, PinataHp));
}
