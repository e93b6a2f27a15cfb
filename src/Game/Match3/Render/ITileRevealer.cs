using System.Collections;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Render;

/// <summary>Brings the tiles of a level to the board, and boosters that come later.</summary>
public interface ITileRevealer
{
    /// <summary>A routine that places the boosters one by one.</summary>
    IEnumerator SettleExtraBoosters(
        Grid grid,
        IEnumerable<AutoBoostInstance> boosters,
        bool isLevelStart,
        bool isSuperBoost,
        bool isButlerGift);
}
