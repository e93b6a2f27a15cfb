using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>Shows a won prize.</summary>
public interface IGachaClaimModalViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised by the first tap on the claim button of a showing.</summary>
    event Action? ClaimEvent;

    void Setup(Prize prize, GachaType gachaType);
}
