using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Reactions;

public static class TileHitReactionExtensions
{
    private const int SheepHp = 3;

    /// <summary>Returns the adjacent hits that a tile with this state starts with.</summary>
    public static int DefaultAdjacentHp(this TileState state) => (state & TileState.SheepMod) != 0 ? SheepHp : 0;
}
