/*
 * Draws the challenge modal and turns taps into events, leaving the work on challenges and
 * favourites to its listeners. OnContextInitialized connects the panel of active challenges and
 * the info button. OnShow then hides both panels and updates the win counter, after which the
 * controller turns one panel on through SetupNewChallenges or SetupActiveChallenges. Presses in
 * the two tabs come back through OnChallengeButton and OnPlayerButton, which raise the matching
 * event and log some of the taps.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>Shows the wins towards the next challenge above one of two panels, and reports their buttons.</summary>
public sealed class ChallengeViewPresenter : ModalsViewPresenter, IChallengeViewPresenter
{
    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal ActiveChallengesPanel _activeChallengesPanel = null!;

    [Authored]
    internal NewChallengesPanel _newChallengesPanel = null!;

    [Authored]
    internal LocalizedTextPro _progressText = null!;

    [Authored]
    internal DividedBar _progressBar = null!;

    [Authored]
    internal UiText _progressNumberText = null!;

    [Authored]
    internal SceneObject _loadingHolder = null!;

    /// <summary>
    /// Resolved in OnContextInitialized, which has to run before OnShow reads the win counts.
    /// </summary>
    private ChallengeTriviaManager _manager = null!;

    public event Action? OnInfoButtonClicked;

    public event Action<FavoritePlayerData>? RemovedFromFavorite;

    public event Action<FavoritePlayerData>? AddedToFavorite;

    public event Action<FavoritePlayerData>? DiscardedFromSuggested;

    public event Action<ActiveChallengeData>? ChallengeStarted;

    public event Action<ActiveChallengeData>? OpponentNudged;

    public event Action<ActiveChallengeData>? ChallengeClaimed;

    public event Action<ActiveChallengeData>? ChallengeExpired;

    public event Action<ActiveChallengeData>? ChallengedDiscarded;

    public void SetupNewChallenges(IReadOnlyList<ChallengeInfo> players, Action<ChallengeInfo, Transform> onSelected)
    {
        _newChallengesPanel.SceneObject.SetActive(true);
        _newChallengesPanel.Setup(players, onSelected);
    }

    public void SetupActiveChallenges(List<FavoritePlayerData> players, List<ActiveChallengeData> challenges)
    {
        _activeChallengesPanel.SceneObject.SetActive(true);
        _activeChallengesPanel.Setup(players, challenges);
    }

    /// <summary>
    /// Needs no arguments, because the panel still holds the lists from SetupActiveChallenges,
    /// which the controller refills in place.
    /// </summary>
    public void RefreshActiveChallenges() => _activeChallengesPanel.Refresh();

    public void ShowLoadingScreen(bool show) => _loadingHolder.SetActive(show);

    protected override void OnContextInitialized(IContext context)
    {
        _manager = context.Resolve<ChallengeTriviaManager>();
        // Has to come before the first SetupActiveChallenges, since the panel uses the manager
        // while it draws.
        _activeChallengesPanel.Init(_manager, OnChallengeButton, OnPlayerButton);
        _infoButton.ReplaceOnClick(() =>
        {
            ChallengeTaps.Log(DauInteractions.Zoza.InfoScreen, DauInteractions.Zoza.Info);
            OnInfoButtonClicked?.Invoke();
        });
    }

    protected override void OnShow()
    {
        base.OnShow();
        // The view can be shown again in the other mode, and the two setup methods only turn their
        // own panel on, so both are turned off here.
        _activeChallengesPanel.SceneObject.SetActive(false);
        _newChallengesPanel.SceneObject.SetActive(false);

        // At least one part, as the remainder below would otherwise divide by zero.
        int parts = Math.Max(_manager.TotalWinsCount, 1);
        // Wins start over after each full round: with 5 parts, 7 wins show as 2/5 and 5 wins as
        // 0/5. A negative count shows as 0.
        int wins = Math.Max(_manager.CurrentWinCount, 0) % parts;
        _progressText.FormatSetArgs(parts);
        _progressBar.SetProgress(wins, parts);
        _progressNumberText.Text = $"{wins}/{parts}";
    }

    /// <summary>
    /// Logs first, because a listener may open another modal right away. Without listeners the tap
    /// is still logged.
    /// </summary>
    private static void Report<T>(Action<T>? listeners, T row, string family, string item)
    {
        ChallengeTaps.Log(family, item);
        listeners?.Invoke(row);
    }

    private void OnChallengeButton(ActiveChallengeData challenge, ChallengeButton button)
    {
        const string family = DauInteractions.Zoza.EventScreen;
        // InactiveNudge has no case, as the panel answers it with a floating text and returns
        // before calling this method.
        switch (button)
        {
            case ChallengeButton.Play:
                Report(ChallengeStarted, challenge, family, DauInteractions.Zoza.Play);
                break;
            case ChallengeButton.Nudge:
                Report(OpponentNudged, challenge, family, DauInteractions.Zoza.Nudge);
                break;
            case ChallengeButton.Claim:
                Report(ChallengeClaimed, challenge, family, DauInteractions.Zoza.Claim);
                break;
            // Dismissing and declining raise their events directly, so these taps are not logged
            // here.
            case ChallengeButton.Expire:
                ChallengeExpired?.Invoke(challenge);
                break;
            case ChallengeButton.Discard:
                ChallengedDiscarded?.Invoke(challenge);
                break;
        }
    }

    /// <summary>
    /// Runs before the panel updates its own list, so listeners still see the player's old Favorite
    /// value.
    /// </summary>
    private void OnPlayerButton(FavoritePlayerData player, FavoriteButton button)
    {
        const string family = DauInteractions.Zoza.EventFavorites;
        switch (button)
        {
            case FavoriteButton.Add:
                Report(AddedToFavorite, player, family, DauInteractions.Zoza.Add);
                break;
            case FavoriteButton.Remove:
                Report(RemovedFromFavorite, player, family, DauInteractions.Zoza.Remove);
                break;
            // Raised without a log entry, unlike adding and removing a favourite.
            case FavoriteButton.Discard:
                DiscardedFromSuggested?.Invoke(player);
                break;
        }
    }
}
