/*
 * Runs the challenge modal in one of two modes, chosen by calling SetupNewChallenges or
 * SetupActiveGames before it is shown. The list of running challenges needs the manager's data;
 * until that is there, Init shows the loading cover and ChallengesUpdatedHandler runs Init again.
 * Init fills favourites, challenges and candidates in this order, since the later steps read what
 * the earlier ones left in _players and _uidsToSkip. Events of the view are passed on to the
 * manager, and OnPostHide settles what is left and runs the hide callback.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>Lists the player's challenges and favourites, or, for the globe, the players who can be challenged.</summary>
public sealed class ChallengeModalController : BaseModalsController<IChallengeViewPresenter>
{
    private const string AlreadyPlayingTextId = "CHALLENGE_ALREADY_PLAYING";
    private const string LimitReachedTextId = "CHALLENGE_LIMIT_REACHED";

    private readonly List<FavoritePlayerData> _players = [];
    private readonly List<ActiveChallengeData> _activeChallenges = [];
    /// <summary>
    /// Ids that AddPlayers refuses: the player's own, the discarded ones and those already added.
    /// </summary>
    private readonly HashSet<string?> _uidsToSkip = [];
    private ChallengeTriviaManager _manager = null!;
    private IAccountManager _accountManager = null!;

    /// <summary>The players to pick from; null while the modal lists challenges.</summary>
    private IReadOnlyList<ChallengeInfo>? _newChallenges;

    private Action<ChallengeInfo>? _onSelected;
    private Action? _onHide;
    private CandidatesWait? _wait;
    /// <summary>
    /// Lets the callbacks of the tutorial and trivia modals do nothing once this modal has been
    /// hidden.
    /// </summary>
    private bool _isOpen;
    /// <summary>
    /// Set while the manager's challenges are not initialized; the next ChallengesUpdated then
    /// repeats Init instead of a plain refresh.
    /// </summary>
    private bool _waitingForInitialization;
    private bool _challengeSelected;

    public override bool ShouldHideHud => true;

    /// <param name="onHide">Runs if the modal closes without a player being picked.</param>
    public void SetupNewChallenges(IReadOnlyList<ChallengeInfo> players, Action<ChallengeInfo> onSelected, Action? onHide) =>
        (_newChallenges, _onSelected, _onHide) = (players, onSelected, onHide);

    /// <param name="onClosed">Runs if the player closes the list, but not if it leads elsewhere.</param>
    public void SetupActiveGames(Action? onClosed = null) => (_newChallenges, _onSelected, _onHide) = (null, null, onClosed);

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        _wait?.Cancel();
        (_onSelected, _onHide) = (null, null);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _manager = context.Resolve<ChallengeTriviaManager>();
        _accountManager = context.Resolve<IAccountManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe();
        (_isOpen, _challengeSelected) = (true, false);
        Init();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _isOpen = false;
        Unsubscribe();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        _wait?.Cancel();
        if (_newChallenges is null)
            _manager.ChallengeModalClosed();

        // Rows that ended empty are claimed without a tap, but only if they have been drawn, so
        // the player gets to see each of them first. The ids are collected before Clear empties
        // the list behind this lazy query.
        IEnumerable<ActiveChallengeData> done = _activeChallenges.Where(static row => row is { HasEndedEmpty: true, WasListed: true });
        _manager.Challenges.ClaimChallenges([.. done.Select(static row => row.ChallengeUid)]);
        _activeChallenges.Clear();

        bool isClosed = _newChallenges is null ? ClosedIntentionally : !_challengeSelected;
        Action? onHide = isClosed ? _onHide : null;
        (_onHide, _challengeSelected) = (null, false);
        // Runs last and from a local copy, because the callback may set up this modal again, and
        // resetting the fields afterwards would wipe that new setup.
        onHide?.Invoke();
    }

    private void Init()
    {
        // Init can run again after the tutorial, while the wait of an earlier run is still
        // pending.
        _wait?.Cancel();
        // Picking a player never waits, as those players were handed over by SetupNewChallenges.
        _waitingForInitialization = _newChallenges is null && !_manager.ChallengesInitialized;
        View!.ShowLoadingScreen(_waitingForInitialization);
        if (_newChallenges is not null)
        {
            View.SetupNewChallenges(_newChallenges, ChallengeSelectedHandler);
        }
        else if (!_waitingForInitialization)
        {
            InitFavorites();
            InitActiveChallenges();
            InitCandidates();
        }
    }

    private void InitFavorites()
    {
        _players.Clear();
        _uidsToSkip.Clear();
        // The ids to refuse go in before the first AddPlayers. Favourites are then added ahead of
        // suggestions, so a player found in both is listed as a favourite.
        _uidsToSkip.UnionWith([_accountManager.Profile.Uid, _manager.Rules.OwnerId]);
        _uidsToSkip.UnionWith(_manager.Suggestions.GetDiscardedPlayers());
        AddPlayers(_manager.Favorites.FavoritesEntities.Values.Select(static stored => stored.Profile), favorite: true);
    }

    /// <summary>Fills the list from the table. A mark on what is new stays until the modal closes.</summary>
    private void InitActiveChallenges()
    {
        // Collected before the list is cleared. The timestamp is part of the key: a row unseen at
        // 100 stays unseen when refilled at 100, but at 120 the badge alone decides. Without this
        // set, a refill would rely on the badge, which the panel has already told to mark all as
        // seen.
        HashSet<(string?, long)> marked =
        [
            .. _activeChallenges.Where(static row => !row.Seen)
                .Select(static row => (row.ChallengeUid, row.LastUpdatedTimestamp)),
        ];
        _activeChallenges.Clear();
        foreach (BCChallengeData challenge in _manager.Challenges.ChallengeEntities.Values)
        {
            // Needs InitFavorites to have run. The panel shares _players, so favourites changed
            // there count here as well.
            bool favorite = _players.Exists(player => player.Favorite && player.PlayerUid == challenge.OpponentId);
            bool seen = !marked.Contains((challenge.ChallengeId, challenge.LastUpdatedTimestamp))
                && !_manager.Badge.CheckChallengeShouldBeNotified(challenge);
            _activeChallenges.Add(new ActiveChallengeData(challenge, _manager.Rules, favorite, seen));
        }
    }

    /// <summary>Suggests recent opponents, and then the team or, without one, the backend's candidates.</summary>
    private void InitCandidates()
    {
        AddPlayers(_manager.Suggestions.ActiveSuggestions.Values.Select(static stored => stored.Profile), favorite: false);
        // Team profiles are at hand and fill the view at once; otherwise the handler runs when the
        // wait delivers its candidates.
        if (_accountManager.GetTeamProfiles().ToArray() is { Length: > 0 } team)
        {
            CandidatesLoadedHandler(team);
            return;
        }

        _wait = new CandidatesWait(_manager.Candidates, CandidatesLoadedHandler);
        // The cover stays only while the wait is pending, and SetupActiveChallengesView takes it
        // off later.
        View!.ShowLoadingScreen(_wait.IsPending);
    }

    private void CandidatesLoadedHandler(BCPlayerProfileData[] candidates)
    {
        AddPlayers(candidates, favorite: false);
        SetupActiveChallengesView();
    }

    private void AddPlayers(IEnumerable<BCPlayerProfileData> profiles, bool favorite)
    {
        foreach (BCPlayerProfileData profile in profiles)
        {
            // Profiles without an id are dropped. Add returns false for an id already in the set,
            // so the first source to name a player wins.
            if (profile.UserId is { Length: > 0 } uid && _uidsToSkip.Add(uid))
                _players.Add(new FavoritePlayerData(profile, _manager.Challenges.GetChallengesPlayed(uid), favorite));
        }
    }

    private void SetupActiveChallengesView()
    {
        // Hands over the lists themselves. InitActiveChallenges refills them in place, and
        // assigning a new list instead would cut the panel off from later changes.
        View!.SetupActiveChallenges(_players, _activeChallenges);
        View.ShowLoadingScreen(false);
    }

    private void Subscribe()
    {
        // Keeps a repeated OnShow from attaching the handlers twice; removing one that isn't
        // attached does nothing.
        Unsubscribe();
        _manager.ChallengesUpdated += ChallengesUpdatedHandler;
        View!.OnInfoButtonClicked += InfoButtonHandler;
        View.RemovedFromFavorite += RemoveFromFavorites;
        View.AddedToFavorite += AddToFavorites;
        View.DiscardedFromSuggested += DiscardSuggestion;
        View.ChallengeStarted += Play;
        View.OpponentNudged += Nudge;
        View.ChallengeClaimed += Claim;
        // Dismissing an ended challenge uses the same call as collecting a reward.
        View.ChallengeExpired += Claim;
        View.ChallengedDiscarded += Decline;
    }

    private void Unsubscribe()
    {
        _manager.ChallengesUpdated -= ChallengesUpdatedHandler;
        // DisposeContext calls this too, when there may be no view; the manager's event is
        // detached in either case.
        if (View is null)
            return;

        View.OnInfoButtonClicked -= InfoButtonHandler;
        View.RemovedFromFavorite -= RemoveFromFavorites;
        View.AddedToFavorite -= AddToFavorites;
        View.DiscardedFromSuggested -= DiscardSuggestion;
        View.ChallengeStarted -= Play;
        View.OpponentNudged -= Nudge;
        View.ChallengeClaimed -= Claim;
        View.ChallengeExpired -= Claim;
        View.ChallengedDiscarded -= Decline;
    }

    private void ChallengesUpdatedHandler()
    {
        // The first update after waiting needs the full Init, players included. Later ones refill
        // only the challenges, and in picking mode they are ignored.
        if (_waitingForInitialization)
        {
            Init();
        }
        else if (_newChallenges is null)
        {
            InitActiveChallenges();
            View!.RefreshActiveChallenges();
        }
    }

    private void InfoButtonHandler()
    {
        ModalsView!.ImmediateHide();
        _manager.Modals.ShowTutorialModal(() =>
        {
            if (!_isOpen)
                return;

            View!.Show();
            // Showing the view puts both of its panels away, so one has to be filled and turned on
            // again.
            Init();
        });
    }

    private void RemoveFromFavorites(FavoritePlayerData player) => _manager.Favorites.RemoveFromFavorites(player.PlayerUid);

    private void AddToFavorites(FavoritePlayerData player) => _manager.Favorites.AddToFavorites(player.Profile);

    private void DiscardSuggestion(FavoritePlayerData player) => _manager.Suggestions.AddToDiscardedPlayers(player.PlayerUid);

    private void Play(ActiveChallengeData challenge) => _manager.Modals.ShowTrivia(challenge, () =>
    {
        if (!_isOpen)
            return;

        // The state may have changed during play, so the challenges are read again, while the
        // players stay as they are. Setting up the view returns to the challenges tab, at its top.
        InitActiveChallenges();
        SetupActiveChallengesView();
    });

    private void Nudge(ActiveChallengeData challenge) => _manager.Challenges.NudgeChallenge(challenge.ChallengeUid);

    private void Claim(ActiveChallengeData challenge) =>
        _manager.Challenges.ClaimChallenge(challenge.ChallengeUid, challenge.RoundNumber, showRewards: true, ShowMode.Immediate);

    private void Decline(ActiveChallengeData challenge) => _manager.Challenges.DeclineChallenge(challenge.ChallengeUid);

    private void ChallengeSelectedHandler(ChallengeInfo player, Transform anchor)
    {
        // A player who can't be challenged still answers a tap with the reason, and the modal
        // stays open for another pick. AlreadyPlaying goes first if both hold.
        if (player.AlreadyPlaying || player.LimitReached)
        {
            _manager.Modals.ShowFloatingText(anchor, player.AlreadyPlaying ? AlreadyPlayingTextId : LimitReachedTextId);
            return;
        }

        // Set before the callback, which may close the modal; OnPostHide reads it to decide
        // whether _onHide runs.
        _challengeSelected = true;
        ChallengeTaps.Log(DauInteractions.Zoza.ChallengeScreen, DauInteractions.Zoza.Challenge);
        _onSelected?.Invoke(player);
    }
}
