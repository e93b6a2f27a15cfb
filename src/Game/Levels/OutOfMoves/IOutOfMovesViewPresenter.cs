using FBConfig;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

public interface IOutOfMovesViewPresenter : IModalsViewPresenter
{
    /// <summary>The player wants to pay for more moves.</summary>
    event Action TriedToPurchase;

    /// <summary>The player wants to turn the prize wheel.</summary>
    event Action OpenedGacha;

    /// <summary>The player wants to use an item; brings its id.</summary>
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

    void SetupGridVerticalPositions(
        (float Top, float Bottom) gridVerticalPositions, ViewCamera levelCamera, GoalResourcesPanel goalResourcesPanel);

    void UpdateContent(OutOfMovesViewContentMode contentMode, OutOfMovesContentData contentData, bool skipOutro);

    /// <summary>The name of the page in reports.</summary>
    string GetCurrentScreenInfoForDauAnalytics();
}
