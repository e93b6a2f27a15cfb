using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class PinataTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Pinata)
{
    public const int PinataHp = 1;

    public override AssistPairs GetAssistState() => new(new AssistPair(GoalType.Pinata, PinataHp));
}
