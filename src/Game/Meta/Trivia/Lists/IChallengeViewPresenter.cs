using Tilewind.Meta.Trivia.Globe;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Trivia.Lists;

public interface IChallengeViewPresenter : IViewPresenter
{
    event Action? OnInfoButtonClicked;

    event Action<FavoritePlayerData>? RemovedFromFavorite;

    event Action<FavoritePlayerData>? AddedToFavorite;

    event Action<FavoritePlayerData>? DiscardedFromSuggested;

    event Action<ActiveChallengeData>? ChallengeStarted;

    event Action<ActiveChallengeData>? OpponentNudged;

    event Action<ActiveChallengeData>? ChallengeClaimed;

    /// <summary>Raised when the player dismisses a challenge that has no reward.</summary>
    event Action<ActiveChallengeData>? ChallengeExpired;

    /// <summary>Raised when the player declines a new challenge.</summary>
    event Action<ActiveChallengeData>? ChallengedDiscarded;

    /// <param name="onSelected">Gets the player, and an anchor for a floating text.</param>
    void SetupNewChallenges(IReadOnlyList<ChallengeInfo> players, Action<ChallengeInfo, Transform> onSelected);

    /// <summary>Shows both tabs. The view removes from the lists what the player gets rid of.</summary>
    void SetupActiveChallenges(List<FavoritePlayerData> players, List<ActiveChallengeData> challenges);

    /// <summary>Shows the challenges again if their tab is open, after the list has changed.</summary>
    void RefreshActiveChallenges();

    void ShowLoadingScreen(bool show);
}
