using FBConfig;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

public interface IOutOfMovesViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised when the player wants to pay for more moves.</summary>
    event Action TriedToPurchase;

    /// <summary>Raised when the player wants to spin the prize wheel.</summary>
    event Action OpenedGacha;

    /// <summary>Raised with an item's id when the player wants to use it.</summary>
    event Action<string> TriedToUseInventory;

    event Action ShowAnimCompleted;

    event Action ShowMatch3Board;

    event Action HideMatch3Board;

    /// <summary>Seconds that the coins stay on the screen after a purchase.</summary>
    float DelayBeforeWalletHide { get; }

    void SetupOfferConfig(OfferConfig offerConfig, int defaultMovesOffered, int movesOffered);

    /// <param name="haveFreeMove">Whether a turn of the prize wheel is free.</param>
    void SetupFreeMove(bool haveFreeMove);

    /// <param name="skipBanner">Whether the modal shows without its entrance.</param>
    /// <param name="level">Gives the colours.</param>
    void SetupSkipBanner(bool skipBanner, ILevel level);

    void SetupBoard(UiRect board, GoalResourcesPanel goalResourcesPanel);

    void UpdateContent(OutOfMovesViewContentMode contentMode, OutOfMovesContentData contentData, bool skipOutro);

    /// <summary>Shows or hides the warning that giving up costs a life.</summary>
    void RefreshLifeWarning();

    /// <summary>Takes what is no longer at stake off an open warning.</summary>
    void RefreshWarning();

    /// <summary>Returns the current page's name for analytics.</summary>
    string GetCurrentScreenInfoForDauAnalytics();
}
