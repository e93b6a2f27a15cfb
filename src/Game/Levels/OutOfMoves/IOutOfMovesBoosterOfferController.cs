using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sells one pack of a booster in a modal.</summary>
public interface IOutOfMovesBoosterOfferController : IController
{
    /// <param name="boosterUid">What is sold.</param>
    /// <param name="onPurchase">Called once the player has bought it.</param>
    /// <param name="onCancel">Called when the player closes the offer.</param>
    /// <param name="paletteStage">The colours of the modal.</param>
    /// <param name="extraMoves">Moves that come with it.</param>
    /// <param name="purchasePath">Where the offer was opened.</param>
    void SetupBooster(
        string boosterUid, Action? onPurchase, Action? onCancel, Stage paletteStage, int extraMoves, string purchasePath);

    void ShowModal(
        ShowMode showMode = ShowMode.Immediate, ModalSetupParamsBase? setupParams = null, bool playHaptic = true);
}
