using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class BowlingTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Bowling)
{
    public const int BowlingTileClosedHp = 1;

    /// <summary>The pins, and while the box is closed also the hit that opens it.</summary>
    public override AssistPairs GetAssistState()
    {
        AssistPair pins = new(GoalType.BowlingPin, GetParam(TileParamEnum.AdjacentHp));
        return GetParam(TileParamEnum.BowlingOpened) != 0
            ? new AssistPairs(pins)
            : new AssistPairs(new AssistPair(GoalType.BowlingPin, BowlingTileClosedHp), pins);
    }
}
