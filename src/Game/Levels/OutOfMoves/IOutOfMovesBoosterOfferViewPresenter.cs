using FBConfig;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

public interface IOutOfMovesBoosterOfferViewPresenter : IModalsViewPresenter
{
    /// <param name="packConfig">The booster and its texts; an empty row when it isn't sold.</param>
    /// <param name="pack">The amount and its price.</param>
    /// <param name="paletteStage">The colours.</param>
    /// <param name="onPurchase">Runs when the player wants to buy.</param>
    void Setup(
        IAPStoreVirtualItemPackConfig packConfig,
        IAPStoreVirtualItemPackDescription? pack,
        Stage paletteStage,
        Action? onPurchase);

    /// <summary>Shows the moves that come with the booster; 0 hides them.</summary>
    void SetupAdditionalMoves(int movesToBeAdded);
}
