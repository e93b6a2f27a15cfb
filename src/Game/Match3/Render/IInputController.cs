using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>Reports the player's input on the board, and can play moves as the player would.</summary>
public interface IInputController
{
    event Action<Coords> OnTileSelected;

    event Action<Coords> OnTileLongHoldEvent;

    /// <summary>Raised with the cell and how many quick touches of it there have been.</summary>
    event Action<Coords, int> OnStartTouchEvent;

    event Action<Coords> OnTileTappedEvent;

    /// <summary>Raised with the cell where the touch began.</summary>
    event Action<Coords> OnEndTouchEvent;

    void AutoDoubleTap(Coords coords);

    void AutoSwap(Coords first, Coords second);
}
