using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Reactions;

public static class TileHitReactionExtensions
{
    private const int SheepHp = 3;

    /// <summary>Hits beside it that a tile with such a state stands at first.</summary>
    public static int DefaultAdjacentHp(this TileState state) => (state & TileState.SheepMod) != 0 ? SheepHp : 0;
}
