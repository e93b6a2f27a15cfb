using FBConfig;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

public interface IOutOfMovesViewPresenter : IModalsViewPresenter
{
    /// <summary>The player wants to pay for more moves.</summary>
    event Action TriedToPurchase;

    event Action OpenedGacha;

    /// <summary>The player wants to use an item; brings its id.</summary>
    event Action<string> TriedToUseInventory;

    event Action ShowAnimCompleted;

    event Action ShowMatch3Board;

    event Action HideMatch3Board;

    /// <summary>Seconds that the coins stay on the screen after a purchase.</summary>
    float DelayBeforeWalletHide { get; }

    void SetupOfferConfig(OfferConfig offerConfig, int defaultMovesOffered, int movesOffered);

    void SetupFreeMove(bool haveFreeMove);

    /// <param name="skipBanner">Whether the modal shows without its entrance.</param>
    /// <param name="level">Gives the colours.</param>
    void SetupSkipBanner(bool skipBanner, ILevel level);

    void SetupGridVerticalPositions(
        (float Top, float Bottom) gridVerticalPositions, ViewCamera levelCamera, IGoalResourcesPanel goalResourcesPanel);

    void UpdateContent(OutOfMovesViewContentMode contentMode, OutOfMovesContentData contentData, bool skipOutro);

    /// <summary>The name of the page in reports.</summary>
    string GetCurrentScreenInfoForDauAnalytics();
}
