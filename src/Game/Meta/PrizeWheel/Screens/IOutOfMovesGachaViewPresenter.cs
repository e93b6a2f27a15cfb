using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>Shows the wheel of a level that has run out of moves, and sells further spins.</summary>
public interface IOutOfMovesGachaViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised when the player stops the wheel, with the prize and whether the spin was bought.</summary>
    event Action<Prize, bool>? PrizeDrawn;

    /// <summary>Raised when the wheel has come to rest on that prize.</summary>
    event Action<Prize>? PrizeToClaimRolled;

    event Action? IAPStoreRequested;

    void Setup(string levelUid);
}
