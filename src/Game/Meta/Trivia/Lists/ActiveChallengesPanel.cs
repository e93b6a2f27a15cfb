/*
 * Shows either the challenges, grouped by state, or the favourite and suggested players, in one
 * shared list. Init has to run first, as it supplies the manager and the callbacks; Setup then
 * hands over both data lists and opens the challenges tab. The panel works on the caller's own
 * lists: a row removed here is gone for the caller too, and Refresh draws what the caller has
 * changed since. A reported press goes out through a callback before the panel changes its data
 * and draws again.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Social.Browsing;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The two tabs of the list: the challenges by their state, and the favourite and suggested players.</summary>
public sealed class ActiveChallengesPanel : QzvComponent
{
    private const string AlreadyNudgedTextId = "WIGGLES_ALREADY_NUDGED";

    [Authored]
    internal TabButton _challengesTab = null!;

    [Authored]
    internal TabButton _favoritesTab = null!;

    [Authored]
    internal SectionList _list = null!;

    [Authored]
    internal ActiveChallengeItem _challengeItemTemplate = null!;

    [Authored]
    internal FavoritesPlayerItem _favoriteItemTemplate = null!;

    [Authored]
    internal SceneObject _emptyListHolder = null!;

    /// <summary>
    /// Limits what is drawn, not what _players holds, so the next suggestion moves up when one is
    /// discarded.
    /// </summary>
    [Authored]
    internal int _maxSuggestedPlayers = 5;

    private ChallengeTriviaManager _manager = null!;
    private Action<ActiveChallengeData, ChallengeButton> _onChallengeButton = null!;
    private Action<FavoritePlayerData, FavoriteButton> _onPlayerButton = null!;
    private List<FavoritePlayerData> _players = [];
    private List<ActiveChallengeData> _challenges = [];
    private bool _isChallengesTabOpen;

    public void Init(
        ChallengeTriviaManager manager,
        Action<ActiveChallengeData, ChallengeButton> onChallengeButton,
        Action<FavoritePlayerData, FavoriteButton> onPlayerButton)
    {
        (_manager, _onChallengeButton, _onPlayerButton) = (manager, onChallengeButton, onPlayerButton);
        _challengesTab.ReplaceOnClick(() => OpenTab(isChallengesTab: true));
        _favoritesTab.ReplaceOnClick(() => OpenTab(isChallengesTab: false));
    }

    public void Setup(List<FavoritePlayerData> players, List<ActiveChallengeData> challenges)
    {
        (_players, _challenges) = (players, challenges);
        OpenTab(isChallengesTab: true);
    }

    /// <summary>Keeps the open tab and the place in the list.</summary>
    public void Refresh()
    {
        // The favourites tab needs no redraw here, since opening the challenges tab draws the
        // current data anyway.
        if (_isChallengesTabOpen && SceneObject.ActiveInHierarchy)
            ShowChallenges();
    }

    private void OpenTab(bool isChallengesTab)
    {
        _isChallengesTabOpen = isChallengesTab;
        _challengesTab.Select(isChallengesTab);
        _favoritesTab.Select(!isChallengesTab);
        // Scrolling belongs to the tab change and not to the two Show methods, which also run
        // after a button press.
        _list.ScrollToTop();
        if (isChallengesTab)
            ShowChallenges();
        else
            ShowFavorites();
    }

    private void ShowChallenges()
    {
        _list.Clear();
        Add("CHALLENGE_SECTION_COMPLETED", In(ActiveChallengeState.ChallengeCompleted));
        Add("CHALLENGE_SECTION_FAILED", In(ActiveChallengeState.FailedByThem));
        // Two searches put new challenges before running ones. The expired section uses one
        // search, so its two states stay mixed in the order of _challenges.
        Add("CHALLENGE_YOUR_TURN", [.. In(ActiveChallengeState.NewChallenge), .. In(ActiveChallengeState.WaitingForYourTurn)]);
        Add("CHALLENGE_THEIR_TURN", In(ActiveChallengeState.WaitingForTheirTurn));
        Add("CHALLENGE_EXPIRED", In(ActiveChallengeState.Expired, ActiveChallengeState.DeclinedByThem));
        _emptyListHolder.SetActive(_list.IsEmpty);
        // Drawing the tab counts as seeing it. WasListed is what the modal controller checks on
        // closing, before it claims the challenges that ended empty.
        _manager.Badge.MarkAllSeen();
        _challenges.ForEach(static challenge => challenge.WasListed = true);

        List<ActiveChallengeData> In(params ActiveChallengeState[] states) =>
            _challenges.FindAll(challenge => states.Contains(challenge.State));

        void Add(string titleId, List<ActiveChallengeData> challenges) => _list.AddSection(
            titleId, challenges, _challengeItemTemplate, (item, data) => item.Setup(data, _manager.Rules, OnChallengeButton));
    }

    private void ShowFavorites()
    {
        _list.Clear();
        Add("CHALLENGE_FAVORITES", _players.Where(static player => player.Favorite));
        Add("CHALLENGE_SUGGESTED", _players.Where(static player => !player.Favorite).Take(_maxSuggestedPlayers));
        // The picture for an empty list belongs to the challenges tab and may still be on from
        // there.
        _emptyListHolder.SetActive(false);

        void Add(string titleId, IEnumerable<FavoritePlayerData> players) =>
            _list.AddSection(titleId, players, _favoriteItemTemplate, (item, data) => item.Setup(data, OnPlayerButton));
    }

    private void OnChallengeButton(ActiveChallengeData challenge, ChallengeButton button, Transform anchor)
    {
        // This button only explains itself: nothing is reported, changed or redrawn.
        if (button == ChallengeButton.InactiveNudge)
        {
            _manager.Modals.ShowFloatingText(anchor, AlreadyNudgedTextId, RichText.Escape(challenge.PlayerName));
            return;
        }

        _onChallengeButton(challenge, button);
        // Play keeps its row; the controller refills the list when the trivia modal calls back.
        if (button == ChallengeButton.Play)
            return;

        // The row changes at once, without waiting for an update from the manager. A nudged
        // challenge stays listed, while Claim, Expire and Discard drop theirs.
        if (button == ChallengeButton.Nudge)
            challenge.MarkNudged();
        else
            _challenges.Remove(challenge);

        ShowChallenges();
    }

    private void OnPlayerButton(FavoritePlayerData player, FavoriteButton button)
    {
        _onPlayerButton(player, button);
        // Remove only clears Favorite, so the player moves to the suggestions, if the limit leaves
        // room, and can be added back from there.
        if (button == FavoriteButton.Discard)
            _players.Remove(player);
        else
            player.Favorite = button == FavoriteButton.Add;

        ShowFavorites();
    }
}
