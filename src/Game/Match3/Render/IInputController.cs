using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render;

public interface IInputController
{
    event Action<Coords> OnTileSelected;

    /// <summary>Raised with the cell under the end of a touch.</summary>
    event Action<Coords> OnEndTouchEvent;

    /// <summary>Raised when the player taps to skip bonus time.</summary>
    event Action BonusTimeSkipEvent;
}
