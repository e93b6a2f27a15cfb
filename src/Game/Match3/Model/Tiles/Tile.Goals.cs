using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

// The tile's contribution to the assist state.
public partial class Tile
{
    /// <summary>Returns the goal units that the tile still holds, for the assist.</summary>
    public virtual AssistPairs GetAssistState()
    {
        AssistPairs pairs = default;

        if (IsAnyOf(TileState.SquidMod))
        {
            int adjacentHp = GetParam(TileParamEnum.AdjacentHp);
            pairs.Add(new(GoalType.Squid, adjacentHp < 2 ? GetParam(TileParamEnum.SquidsCount) : adjacentHp));
        }

        if (IsAnyOf(TileState.VaseMod))
            pairs.Add(new(GoalType.Vase, GetParam(TileParamEnum.VaseLayerCount)));

        if (IsAnyOf(TileState.IceCubeMod))
            pairs.Add(new(GoalType.IceCubes, GetParam(TileParamEnum.IceLayerCount)));

        if (IsAnyOf(TileState.ChainMod))
            pairs.Add(new(GoalType.Chains, GetParam(TileParamEnum.ChainLayerCount)));

        return pairs;
    }
}
