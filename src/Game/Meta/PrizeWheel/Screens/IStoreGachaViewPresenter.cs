using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>Shows the bonus wheel, freshly dealt at each showing.</summary>
public interface IStoreGachaViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised when the player stops the wheel.</summary>
    event Action<Prize>? PrizeDrawn;

    /// <summary>Raised when the wheel has come to rest on that prize.</summary>
    event Action<Prize>? PrizeToClaimRolled;
}
