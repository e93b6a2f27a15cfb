using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Effects;

public interface IPreSwapInitialtedEffectRenderer
{
    /// <summary>Starts the effect of two pieces that are being swapped; false when they have none.</summary>
    bool LaunchPreSwapInitiatedEffect(Coords first, Coords second, ITileView? firstView, ITileView? secondView);
}
