/*
 * Offers the player opponents on the globe, passes a chosen challenge to the backend and closes
 * the modal afterwards. OnShow attaches to the view, waits for the candidates and builds a second,
 * short list for the other players button. The candidates go to the view through
 * CandidatesLoadedHandler, and a sent challenge ends in SentHandler or FailedHandler. The cancel
 * button, the end of the sent animation and the connection message meet in TryShowSdbRewardModal.
 * There _isClosing lets just the first of them through, and the same flag drops answers that come
 * after closing has begun.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Players;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>The modal in which the player picks an opponent on the globe and sends a challenge.</summary>
public sealed class GlobeModalController : BaseModalsController<IGlobeViewPresenter>
{
    private const int OtherChallengesNumber = 5;

    private ChallengeTriviaManager _manager = null!;
    private SdbManager _sdbManager = null!;
    private IAccountManager _accountManager = null!;
    private GenericModalFactory _genericModalFactory = null!;
    /// <summary>
    /// Filled once per show, so a change among favourites or teammates while the modal is open
    /// doesn't reach the list.
    /// </summary>
    private List<ChallengeInfo> _otherChallenges = [];
    private Action? _hideDelegate;
    /// <summary>
    /// Replaced at each show, and cancelled on hide and on dispose because CandidatesLoadedHandler
    /// fills the view without looking at _isClosing.
    /// </summary>
    private CandidatesWait? _wait;

    /// <summary>True from the first request to close on, and while the modal is hidden.</summary>
    private bool _isClosing;

    public override bool ShouldHideHud => true;

    protected override bool UseGestureUICompatibility => false;

    /// <param name="hideDelegate">Runs instead of hiding the modal, and must change the screen. Null lets the modal hide.</param>
    public void Setup(Action? hideDelegate) => _hideDelegate = hideDelegate;

    public override void DisposeContext()
    {
        base.DisposeContext();
        // Null if the modal was never shown.
        _wait?.Cancel();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _manager = context.Resolve<ChallengeTriviaManager>();
        _sdbManager = context.Resolve<SdbManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Detaches first, so that a second show without a hide in between can't attach a handler
        // twice and send two challenges for one tap.
        Unsubscribe();
        View!.SendChallengeButton += SendChallengeButtonHandler;
        View.OtherPlayersButton += OtherPlayersButtonHandler;
        View.OnCancelButton += TryShowSdbRewardModal;
        // Has to be cleared before the candidates are handled: FailedHandler returns at once while
        // the flag is set, and would leave an empty globe without a message.
        _isClosing = false;
        _wait = new CandidatesWait(_manager.Candidates, CandidatesLoadedHandler);
        View.ShowLoadingScreen(_wait.IsPending);
        InitOtherChallenges();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        // StartChallenge can't be called back from here, so the flag makes SentHandler and
        // FailedHandler ignore an answer that arrives after the hide.
        _isClosing = true;
        _wait?.Cancel();
    }

    private void Unsubscribe()
    {
        View?.SendChallengeButton -= SendChallengeButtonHandler;
        View?.OtherPlayersButton -= OtherPlayersButtonHandler;
        View?.OnCancelButton -= TryShowSdbRewardModal;
    }

    /// <summary>Leaves out players without an id, those in the set, and all if there are no locations.</summary>
    /// <param name="uidsToSkip">Takes the id of each player returned.</param>
    private IEnumerable<ChallengeInfo> CreateChallengeInfos(IEnumerable<BCPlayerProfileData> profiles, HashSet<string> uidsToSkip)
    {
        foreach (BCPlayerProfileData profile in profiles)
        {
            // Add both tests and records the id. If a favourite is also a teammate, the favourite
            // comes out and the teammate's profile stops here, as long as both calls share the
            // set.
            if (profile.UserId is not { Length: > 0 } uid
                || !uidsToSkip.Add(uid)
                || _manager.Locations.GetLocationConfigByCountry(profile.Country) is not { } location)
                continue;

            int played = _manager.Challenges.GetChallengesPlayed(uid);
            yield return new ChallengeInfo(
                uid, profile.UserName ?? "", profile.AvatarUrl, profile.Country, profile.Trophies, location, played);
        }
    }

    private void CandidatesLoadedHandler(BCPlayerProfileData[] candidates)
    {
        // Opponents with a running challenge are left off the globe, while InitOtherChallenges
        // keeps them and marks them as AlreadyPlaying.
        List<ChallengeInfo> challenges =
            [.. CreateChallengeInfos(candidates, _manager.Challenges.GetAlreadyPlayingOpponentIds())];
        // An empty result is handled like a failed request, since the view's Setup needs at least
        // one challenge to select.
        if (challenges.Count == 0)
        {
            FailedHandler();
            return;
        }

        View!.Setup(challenges);
        View.ShowLoadingScreen(false);
    }

    /// <summary>Takes the first five of favourites, recent opponents, teammates and bots, in this order.</summary>
    private void InitOtherChallenges()
    {
        // Starts with the ids that must not be offered, and is then shared by the sources below,
        // so the earliest source wins a duplicate.
        HashSet<string> uidsToSkip = [_accountManager.Profile.Uid ?? "", _manager.Rules.OwnerId];
        HashSet<string> opponents = _manager.Challenges.GetAlreadyPlayingOpponentIds();
        BCPlayerProfileData[] team = [.. _accountManager.GetTeamProfiles()];
        // These queries are lazy and run when the list below is filled. The order of Concat is
        // therefore also the order in which ids are claimed from the set.
        IEnumerable<ChallengeInfo> favorites = Stored(_manager.Favorites.FavoritesEntities)
            .Select(static player => player with { Favorite = true });
        IEnumerable<ChallengeInfo> acquaintances = Stored(_manager.Suggestions.ActiveSuggestions)
            .Concat(CreateChallengeInfos(team, uidsToSkip))
            .Select(player => player with { TeamMember = team.Any(member => member.UserId == player.PlayerUid) });
        // With 2 favourites, 1 suggestion and 4 teammates, all different, the list gets both
        // favourites, the suggestion and two teammates, and Take stops before the bots. The
        // position of each Select matters: bots join after the limit check and so skip it, but
        // before AlreadyPlaying is set.
        _otherChallenges =
        [
            .. favorites.Concat(acquaintances)
                .Select(player => player with { LimitReached = _manager.CheckPlayerChallengesLimitReached(player.PlayerUid) })
                .Concat(CreateChallengeInfos(_manager.BotEntities, uidsToSkip))
                .Select(player => player with { AlreadyPlaying = opponents.Contains(player.PlayerUid) })
                .Take(OtherChallengesNumber),
        ];

        IEnumerable<ChallengeInfo> Stored(IReadOnlyDictionary<string, StoredPlayer> players) =>
            CreateChallengeInfos(players.Values.Select(static player => player.Profile), uidsToSkip);
    }

    private void OtherPlayersButtonHandler()
    {
        var list = ModalsBuilder.CreateModalView<ChallengeModalController>(ModalsType.ChallengeModal)!;
        list.SetupNewChallenges(_otherChallenges, OnChosen, onHide: null);
        list.ShowModal();

        // Choosing from the list only moves the selection on the globe. The challenge goes out
        // when the player taps the send button.
        void OnChosen(ChallengeInfo challenge)
        {
            ChallengeTaps.Log(DauInteractions.Zoza.ChallengeScreen, DauInteractions.Zoza.Challenge);
            View!.SelectChallenge(challenge);
            list.Hide();
        }
    }

    private void SendChallengeButtonHandler(ChallengeInfo challenge)
    {
        // Goes up before the request starts, so that either handler can take it down even if it is
        // called at once.
        View!.ShowLoadingScreen(true);
        _manager.Challenges.StartChallenge(challenge.PlayerUid, SentHandler, FailedHandler);
    }

    private void SentHandler()
    {
        if (_isClosing)
            return;

        // The view calls back when its gift animation is over, and that closes the globe.
        View!.SetChallengeSentState(TryShowSdbRewardModal);
        View.ShowLoadingScreen(false);
    }

    private void FailedHandler()
    {
        if (_isClosing)
            return;

        View!.ShowLoadingScreen(false);
        // The message offers no second attempt here: its callback closes the globe, whatever value
        // it gets.
        _genericModalFactory.ShowNoConnectionModal(_ => TryShowSdbRewardModal());
    }

    /// <summary>Closes the globe, by way of the streak's reward if the same win has earned that too.</summary>
    private void TryShowSdbRewardModal()
    {
        if (_isClosing)
            return;

        // Set before anything else is started, so that the cancel button and a late callback can't
        // both open the reward or run the hide delegate.
        _isClosing = true;
        if (_sdbManager.SdbUnlockedAfterLevel)
            _sdbManager.ShowSdbRewardModal(InvokeHideDelegate);
        else
            InvokeHideDelegate();
    }

    private void InvokeHideDelegate()
    {
        Action onHide = _hideDelegate ?? HideModal;
        // Cleared before the call, so that the delegate runs once and may itself pass a new one to
        // Setup without losing it. A later close falls back to HideModal.
        _hideDelegate = null;
        onHide();
    }
}
