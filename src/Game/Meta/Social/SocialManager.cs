/*
 * Runs the player's team membership: browsing, founding, joining, editing and leaving teams, and
 * keeping the local team record up to date. Requests go to the backend manager, and answers pass
 * through SetTeam to the account, after which listeners are told. When an answer to joining,
 * founding or leaving is lost, the server is asked which team it holds for the player, and the
 * update loop repeats that question until it is answered. InitializeByContext must run before most
 * members are used. Lives, gifts and nudges are passed on to Gifts, and the payment of a new team
 * to the founding object.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Records.Teams;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Social;

/// <summary>Sends team changes to the backend and hands its answers to the account, which owns the team record.</summary>
public sealed class SocialManager : ISocialManager, IContextInitializable, IContextReleasable
{
    public const string SOCIAL_UNLOCK_UID = "social";

    /// <summary>
    /// Seconds between automatic fetches, measured on the unscaled frame clock.
    /// </summary>
    private const double TeamDataFetchPeriod = 60;
    /// <summary>
    /// Shorter than the usual period, because until the server answers, the local team may be
    /// wrong.
    /// </summary>
    private const double MembershipFetchPeriod = 5;
    private const long CreateTeamCoins = 100;
    private const string DefaultCountry = "US";

    /// <summary>
    /// These services are filled in by InitializeByContext and stay set after ReleaseByContext.
    /// </summary>
    private IAccountManager _accountManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private ILockManager _lockManager = null!;
    private IScreensManager _screensManager = null!;
    private IModalsManager _modalsManager = null!;
    private IUpdateDispatcher _updateDispatcher = null!;
    private TimeManager _timeManager = null!;
    private GameNotificationManager _notificationManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private IChatManager _chatManager = null!;
    private IConfig _config = null!;
    private TeamFounding _founding = null!;
    /// <summary>
    /// Null until the modal is first shown; each showing replaces it with a new controller.
    /// </summary>
    private SocialModalController? _socialModalController;
    private double _lastTeamDataFetchTime;

    /// <summary>Whether an answer to joining, founding or leaving was lost, and the server could not be asked since.</summary>
    private bool _isMembershipUnknown;

    /// <summary>
    /// Raised after a fetch even if it failed, so listeners should read CurrentTeam instead of
    /// taking the event as proof of new data.
    /// </summary>
    public event Action? CurrentTeamFetched;

    /// <summary>
    /// Raised by Gifts through the callback that it receives on initialization.
    /// </summary>
    public event Action? CanAskLivesUpdated;

    /// <summary>Lives, gifts and nudges. Null until the manager has its context.</summary>
    public TeamGifts Gifts { get; private set; } = null!;

    public string? Uid => _brainCloudManager.ProfileId;

    /// <summary>
    /// Set on each opening and handed to the account with every later team change, until the next
    /// opening overwrites it.
    /// </summary>
    public bool LastSocialModalOpeningFromTeamEvent { get; private set; }

    /// <summary>
    /// Builds a new list on each read, without the player; it is empty when there is no team or no
    /// member list.
    /// </summary>
    public List<TeamMemberData> TeamMates => CurrentTeam?.Members?.FindAll(member => member.Uid != Uid) ?? [];

    /// <summary>
    /// Tolerates a missing account manager or profile, so it gives null before initialization.
    /// </summary>
    public TeamData? CurrentTeam => _accountManager?.Profile?.CurrentTeam;

    public Dictionary<string, long> CreateTeamPrice => new() { [WalletCurrencies.RegularCurrency] = CreateTeamCoins };

    /// <summary>
    /// The last browsing result that had any teams. Searches do not change it.
    /// </summary>
    public List<TeamPublicInfo> BrowsedTeams { get; } = [];

    /// <summary>
    /// Comparing with false makes a missing lock manager count as locked, so the feature stays
    /// hidden before initialization.
    /// </summary>
    public bool IsSocialUnlocked => _lockManager?.IsLocked(SOCIAL_UNLOCK_UID, LockItemType.Social) == false;

    /// <summary>
    /// A modal still waiting in the queue counts as shown.
    /// </summary>
    public bool IsSocialModalShown => _modalsManager.IsShowingModal(typeof(SocialModalController), includingQueue: true);

    public bool ShouldShowSocialInOtherPlaces =>
        _screensManager.GetCurrentScreenType() != ScreenType.LevelScreen && IsSocialUnlocked;

    /// <summary>
    /// While a level screen is up, the inbox may update only if a modal is open or queued.
    /// </summary>
    public bool IsAllowedUpdateInboxFromServer =>
        (_screensManager.GetCurrentScreenType() & ScreenType.Levels) == 0 || _modalsManager.IsShowingAModal(includingQueue: true);

    private string PlayerCountry => _accountManager.Profile?.Country is { Length: > 0 } country ? country : DefaultCountry;

    public void InitializeByContext(IContext context)
    {
        _lockManager = context.Resolve<ILockManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        _timeManager = context.Resolve<TimeManager>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _chatManager = context.Resolve<IChatManager>();
        _config = context.Resolve<IConfig>();
        // Gifts has to be set before ReleaseByContext is called below, which returns early while
        // it is null.
        Gifts = new TeamGifts(context, () => CanAskLivesUpdated?.Invoke());
        _founding = new TeamFounding(context);
        ScheduleTeamDataFetch();

        // Removes handlers left from an earlier initialization, so that they are not attached
        // twice. On the first run nothing is attached and the removals do nothing.
        ReleaseByContext(context);
        _updateDispatcher.OnUpdate += FetchWhenDue;
        _chatManager.ConnectedToChatSuccess += OnChatConnected;
        _chatManager.UnreadMessagesUpdated += OnUnreadMessages;
        _chatManager.UnreadIceBreakerAnswersUpdated += OnUnreadAnswers;
        _chatManager.KickedFromChat += FetchTeamData;
        _accountManager.Authenticated += PrefetchSuggestions;
        // If the login is already complete, waiting for the Authenticated event could leave the
        // suggestions unfetched.
        if (_brainCloudManager.IsAuthenticated)
            PrefetchSuggestions();
    }

    public void ReleaseByContext(IContext context)
    {
        // Nothing was subscribed if initialization has not run, and the services would still be
        // null.
        if (Gifts is null)
            return;

        _updateDispatcher.OnUpdate -= FetchWhenDue;
        _chatManager.ConnectedToChatSuccess -= OnChatConnected;
        _chatManager.UnreadMessagesUpdated -= OnUnreadMessages;
        _chatManager.UnreadIceBreakerAnswersUpdated -= OnUnreadAnswers;
        _chatManager.KickedFromChat -= FetchTeamData;
        _accountManager.Authenticated -= PrefetchSuggestions;
    }

    public void ShowSocialModal(Action<bool>? onHide = null, bool fromTeamEvent = false)
    {
        LastSocialModalOpeningFromTeamEvent = fromTeamEvent;
        _socialModalController = _modalsBuilder.CreateModalView<SocialModalController>(ModalsType.Social)!;
        _socialModalController.Setup(onHide);
        _socialModalController.ShowModal(ShowMode.Delayed);
    }

    public void HideSocialModal() => _socialModalController?.Hide();

    /// <summary>
    /// False for the player's own uid, because TeamMates leaves the player out.
    /// </summary>
    public bool IsTeamMate(string? uid) => _accountManager.IsInTeam && TeamMates.Exists(member => member.Uid == uid);

    /// <summary>Puts the next automatic fetch a full period away.</summary>
    public void ScheduleTeamDataFetch() => _lastTeamDataFetchTime = FrameTime.UnscaledNow;

    /// <summary>
    /// Without a team it returns at once and raises no event. Otherwise the event comes after the
    /// answer, whether or not the team record was changed.
    /// </summary>
    public void FetchTeamData()
    {
        if (CurrentTeam is not { } team)
            return;

        // Set before the request is sent, so that FetchWhenDue does not send another on the next
        // frame while this one is pending.
        ScheduleTeamDataFetch();
        // A failure that says the team no longer exists counts as news and clears the local team.
        // For any other reason the record is kept, since the team may still be there.
        _brainCloudManager.FetchTeamInfo(team.TeamUid, fetched => Finish(true, fetched.ToTeamData()), reason =>
            Finish(reason is ReasonCodes.GROUP_NOT_FOUND or ReasonCodes.MISSING_RECORD, null));

        void Finish(bool hasNews, TeamData? fetched)
        {
            // The player may have changed teams while the answer was on its way.
            if (hasNews && CurrentTeam?.TeamUid == team.TeamUid)
                SetTeam(fetched);

            CurrentTeamFetched?.Invoke();
        }
    }

    public void BrowseTeams(Action<List<TeamPublicInfo>, bool, string>? callback)
    {
        string? level = _accountManager.Profile.HighestPassedLevelId?.Trim();
        // Without a passed level the order is 0, which also makes the daily rate 0.
        float sortOrder = string.IsNullOrEmpty(level) ? 0 : LevelHelper.GetLevelSortOrder(_config, level);
        // Adding 1 prevents a division by zero on the day of installation, and Math.Max guards
        // against a negative day count. With sort order 120 and 5 days since installation the rate
        // is 120 / 6 = 20.
        float levelsPerDay = sortOrder / (Math.Max(0, _timeManager.DaysSinceInstall) + 1);
        _brainCloudManager.BrowseGroups(levelsPerDay, OnFound, () => callback?.Invoke([], false, "BROWSE_TEAMS_ERROR"));

        void OnFound(BCTeamData[]? found)
        {
            List<TeamPublicInfo> teams = Summarize(found);
            // An empty answer leaves the earlier suggestions in place, while the callback still
            // receives the empty list.
            if (teams.Count > 0)
            {
                BrowsedTeams.Clear();
                BrowsedTeams.AddRange(teams);
            }

            callback?.Invoke(teams, true, "");
        }
    }

    public void SearchTeams(string searchText, Action<List<TeamPublicInfo>, bool, string>? callback) =>
        _brainCloudManager.SearchGroupsByName(
            searchText,
            found => callback?.Invoke(Summarize(found), true, ""),
            () => callback?.Invoke([], false, "SEARCH_TEAMS_ERROR"));

    public void CreateTeam(TeamCreationData data, Action<bool, string>? callback) => CreateTeamAsync(data, callback).Forget();

    public void EditTeam(TeamCreationData data, Action<bool, string>? callback)
    {
        // The team keeps its own country; the player's is used only if the team has none.
        _brainCloudManager.EditGroup(
            CurrentTeam?.TeamUid,
            data.Name,
            data.Description,
            data.TeamType,
            data.RequiredLevel,
            data.Icon,
            CurrentTeam?.Country is { Length: > 0 } country ? country : PlayerCountry,
            OnEdited,
            Failing(callback, "EDIT_TEAM_ERROR"));

        void OnEdited(BCTeamData edited)
        {
            // The record is replaced first, so that the callback and the listeners already see the
            // edited team.
            SetTeam(edited.ToTeamData());
            callback?.Invoke(true, "");
            CurrentTeamFetched?.Invoke();
            ScheduleTeamDataFetch();
        }
    }

    public void JoinTeam(string? teamUid, Action<bool, string>? callback)
    {
        // A failure is not final: the server is asked for the player's team, and if it holds one,
        // that team is adopted as joined. The original reason is kept for the error shown when no
        // team is found or the question fails too.
        _brainCloudManager.JoinGroup(teamUid, OnJoined, OnFailed);

        // The server may have the player in a team whose answer was lost.
        void OnFailed(int reason) => FetchMembership(
            found =>
            {
                if (found is null)
                    Refuse(reason);
                else
                    OnJoined(found);
            },
            () => Refuse(reason));

        void Refuse(int reason) => callback?.Invoke(false, reason switch
        {
            ReasonCodes.NOT_INVITED_GROUP_MEMBER => "JOIN_TEAM_ERROR_KICKED_OUT",
            ReasonCodes.GROUP_IS_FULL => "JOIN_TEAM_ERROR_FULL_TEAM",
            _ => "JOIN_TEAM_ERROR",
        });

        void OnJoined(BCTeamData joined)
        {
            SetTeam(AsJustJoined(joined));
            CurrentTeamFetched?.Invoke();
            callback?.Invoke(true, "");
        }
    }

    public void LeaveTeam(string? teamUid, Action<bool, string>? callback)
    {
        if (!_accountManager.IsInTeam)
        {
            callback?.Invoke(false, "LEAVE_TEAM_NOT_IN_TEAM_ERROR");
            return;
        }

        // The pattern only gives the current uid a name, for the comparison and the log. A request
        // for another team is refused before it reaches the server.
        if (CurrentTeam!.TeamUid is var current && current != teamUid)
        {
            callback?.Invoke(false, "LEAVE_TEAM_DIFFERENT_TEAM_ERROR");
            QzvDebug.LogError(LogCat.General, $"Attempt to leave different team from current: {current}, {teamUid}");
            return;
        }

        // A failed request leads to a check: no team on the server means that leaving worked,
        // while a team found there, or no answer, is reported as an error.
        _brainCloudManager.LeaveGroup(teamUid, OnLeft, OnFailed);

        // The player may have left although the answer was lost.
        void OnFailed() => FetchMembership(
            found =>
            {
                if (found is null)
                    OnLeft();
                else
                    Refuse();
            },
            Refuse);

        void Refuse() => callback?.Invoke(false, "LEAVE_TEAM_ERROR");

        void OnLeft()
        {
            // Help counted in the old team must not carry over to the next one.
            _accountManager.ResetHelpCount();
            SetTeam(null);
            callback?.Invoke(true, "");
        }
    }

    public void ResignTeam(string? teamUid, Action<bool, string>? callback)
    {
        if (!_accountManager.IsInTeam)
        {
            callback?.Invoke(false, "RESIGN_NOT_IN_TEAM_ERROR");
            return;
        }

        if (CurrentTeam!.TeamUid is var current && current != teamUid)
        {
            callback?.Invoke(false, "RESIGN_DIFFERENT_TEAM_ERROR");
            QzvDebug.LogError(LogCat.Social, $"Attempt to resign owner in different team from current: {current}, {teamUid}");
            return;
        }

        _brainCloudManager.ResignOwnerGroup(teamUid, OnResigned, Failing(callback, "Resign_ERROR"));

        void OnResigned(string newOwnerId)
        {
            // Taken from the current team and not from TeamMates, which leaves out the player, who
            // may be the owner resigning.
            List<TeamMemberData> members = CurrentTeam?.Members ?? [];
            members.Find(static member => member.IsOwner)?.IsOwner = false;
            // The flags are changed in place, so no fetch is needed if the new owner is in the
            // local list. If not, the list is out of date and the whole team is fetched.
            if (members.Find(member => member.Uid == newOwnerId) is { } newOwner)
                newOwner.IsOwner = true;
            else
                FetchTeamData();

            callback?.Invoke(true, "");
        }
    }

    /// <summary>
    /// The error key is picked before the request is sent, from the role that the member has then:
    /// a leader is being demoted, anyone else promoted.
    /// </summary>
    public void AdminPlayer(string? teamUid, TeamMemberInfo member, Action<bool, string>? callback) =>
        _brainCloudManager.ToggleAdminPrivileges(
            teamUid,
            member,
            changed => ApplyChange(changed.ToTeamData(), callback),
            Failing(callback, member.IsLeader ? "REMOVE_PLAYER_ADMIN_ERROR" : "MAKE_PLAYER_ADMIN_ERROR"));

    public void KickPlayer(string? teamUid, TeamMemberInfo member, bool ban, Action<bool, string>? callback)
    {
        _brainCloudManager.KickPlayerFromGroup(teamUid, member, ban, OnKicked, Failing(callback, "KICK_PLAYER_ERROR"));

        void OnKicked(BCTeamData? changed)
        {
            // The answer may come without team data although the kick succeeded; the team is then
            // fetched separately and success is reported without waiting for it.
            if (changed is not null)
            {
                ApplyChange(changed.ToTeamData(), callback);
                return;
            }

            FetchTeamData();
            callback?.Invoke(true, "");
        }
    }

    /// <summary>
    /// This and the following calls about lives and nudges go straight to Gifts, so they need the
    /// manager to be initialized.
    /// </summary>
    public void SendHelp(ChatMessage message, Action<bool, string>? callback) => Gifts.SendHelp(message, callback);

    public void ClaimIap(
        ChatMessage message, string productUid, Dictionary<string, int> reward, Action<bool, string>? callback) =>
        Gifts.ClaimIap(message, productUid, reward, callback);

    public void SetForceCanAskForLives(bool value) => Gifts.SetForceCanAskForLives(value);

    public bool CanAskForLives() => Gifts.CanAskForLives;

    public double GetRemainingTimeToAskLives() => Gifts.SecondsToNextRequest;

    public void AskForLives(Action<bool>? callback, string? localMessageId) => Gifts.AskForLives(callback, localMessageId);

    public bool CanNudgeTeamCoop() => Gifts.CanNudgeTeamCoop;

    public double GetRemainingTimeToNudgeTeamEvent() => Gifts.SecondsToNextNudge;

    public void NudgeTeamCoop(Action<bool, string>? callback) => Gifts.NudgeTeamCoop(callback);

    public void MarkAllAsRead()
    {
        _notificationManager.GetChatNotifier().SetNotifier(0, BaseNotifier.NoReward);
        _chatManager.MarkAllAsRead();
    }

    public void MarkAllIceBreakerAnswersAsRead()
    {
        _notificationManager.GetIceBreakerNotifier().SetNotifier(0, BaseNotifier.NoReward);
        _chatManager.MarkAllIceBreakerAnswersAsRead();
    }

    /// <summary>
    /// A null array gives an empty list, and OfType drops null entries, so each remaining team can
    /// be converted.
    /// </summary>
    private static List<TeamPublicInfo> Summarize(BCTeamData[]? teams) =>
        [.. (teams ?? []).OfType<BCTeamData>().Select(static team => TeamPublicInfo.Of(team.ToTeamData()))];

    /// <summary>
    /// Stamps the present time as the time of joining, replacing whatever the conversion set. Used
    /// when the player has just entered a team, not for ordinary refreshes.
    /// </summary>
    private static TeamData AsJustJoined(BCTeamData answer)
    {
        TeamData team = answer.ToTeamData();
        team.JoinedAt = Util.UnixUtcTimestamp();
        return team;
    }

    /// <summary>Also fetches the team, because the change may have been made although its answer was lost.</summary>
    private Action Failing(Action<bool, string>? callback, string errorKey) => () =>
    {
        callback?.Invoke(false, errorKey);
        FetchTeamData();
    };

    private void SetTeam(TeamData? team) => _accountManager.SetTeamData(team, LastSocialModalOpeningFromTeamEvent);

    /// <summary>
    /// The record is set before anyone is notified. The timer then restarts, because the answer has
    /// just brought fresh data.
    /// </summary>
    private void ApplyChange(TeamData team, Action<bool, string>? callback)
    {
        SetTeam(team);
        CurrentTeamFetched?.Invoke();
        ScheduleTeamDataFetch();
        callback?.Invoke(true, "");
    }

    private async Task CreateTeamAsync(TeamCreationData data, Action<bool, string>? callback)
    {
        // The founding is begun before the request goes out, so that it is already on record if
        // the answer gets lost.
        await _founding.BeginAsync();
        _brainCloudManager.CreateGroup(
            data.Name, data.Description, data.TeamType, data.RequiredLevel, data.Icon, PlayerCountry, OnFound, OnFailed);

        void OnFound(BCTeamData created)
        {
            TeamData team = AsJustJoined(created);
            // The team may come from the membership check in OnFailed and be one that the player
            // only belongs to, so ownership decides whether the founding counts as successful.
            _founding.Close(IsOwnerOf(team), CreateTeamPrice);
            ApplyChange(team, callback);
        }

        // The team may exist although its answer was lost.
        void OnFailed() => FetchMembership(
            found =>
            {
                if (found is not null)
                {
                    OnFound(found);
                    return;
                }

                // The server answered that the player has no team, so the founding is closed as
                // failed.
                _founding.Close(isFounded: false, CreateTeamPrice);
                callback?.Invoke(false, "CREATE_TEAM_ERROR");
            },
            () =>
            {
                // Neither success nor failure is known at this point, so the founding is not
                // closed with a result.
                _founding.GiveUp();
                callback?.Invoke(false, "CREATE_TEAM_ERROR");
            });
    }

    /// <summary>
    /// False for a null team or member list, and also if the player is a member without being the
    /// owner.
    /// </summary>
    private bool IsOwnerOf(TeamData? team) => team?.Members?.Exists(member => member.IsOwner && member.Uid == Uid) == true;

    /// <summary>
    /// Needs no callback: the result lands in BrowsedTeams, ready before the player opens the list.
    /// </summary>
    private void PrefetchSuggestions() => BrowseTeams(null);

    private void OnChatConnected()
    {
        Gifts.UpdateLastAskHelpTimeIfNeeded();
        Gifts.PayUnansweredClaims();
        Gifts.RefreshGifts();
        // Settles a founding that was left open, judging by whether the player owns the current
        // team.
        if (_founding.IsOpen)
            _founding.Close(IsOwnerOf(CurrentTeam), CreateTeamPrice);
    }

    /// <param name="onFetched">Receives the team that the server holds for the player, or null.</param>
    private void FetchMembership(Action<BCTeamData?> onFetched, Action? onFailed) => _brainCloudManager.FetchOwnTeam(
        found =>
        {
            // Cleared before the callback runs, and for an answer of no team as well, since that
            // too is a definite answer.
            _isMembershipUnknown = false;
            onFetched(found);
        },
        () =>
        {
            // Switches FetchWhenDue to the short period. Restarting the timer places the next
            // attempt more than 5 seconds after this failure instead of on the next frame.
            _isMembershipUnknown = true;
            ScheduleTeamDataFetch();
            onFailed?.Invoke();
        });

    /// <summary>
    /// Runs on every update and acts only when the period is over: after a fetch at 100, the next
    /// is due past 160, or past 105 while the membership is unknown. A player who is known to have
    /// no team causes no requests.
    /// </summary>
    private void FetchWhenDue()
    {
        double period = _isMembershipUnknown ? MembershipFetchPeriod : TeamDataFetchPeriod;
        if (FrameTime.UnscaledNow <= _lastTeamDataFetchTime + period)
            return;

        if (_isMembershipUnknown)
        {
            // FetchMembership restarts the timer only on failure, so without this a slow answer
            // would let each frame send another request.
            ScheduleTeamDataFetch();
            FetchMembership(FollowMembership, onFailed: null);
        }
        else if (CurrentTeam is not null)
        {
            FetchTeamData();
            Gifts.RefreshGifts();
        }
    }

    private void FollowMembership(BCTeamData? found)
    {
        // Also true when both sides are null, so a player without a team anywhere is left alone.
        if (found?.groupId == CurrentTeam?.TeamUid)
            return;

        // Moving from team A to B or to none ends a membership and resets the help count; going
        // from no team to B does not.
        if (CurrentTeam is not null)
            _accountManager.ResetHelpCount();

        SetTeam(found is null ? null : AsJustJoined(found));
        CurrentTeamFetched?.Invoke();
    }

    private void OnUnreadMessages(int count)
    {
        // With the modal open or queued, new messages are marked as read instead of being counted
        // on the badge.
        if (IsSocialModalShown)
            MarkAllAsRead();
        else
            _notificationManager.GetChatNotifier().SetNotifier(_accountManager.IsInTeam ? count : 0, BaseNotifier.NoReward);
    }

    /// <summary>
    /// Outside a team the first value is 0, so answers from a former team do not light up the
    /// badge.
    /// </summary>
    private void OnUnreadAnswers(int count) =>
        _notificationManager.GetIceBreakerNotifier().SetNotifier(_accountManager.IsInTeam ? count : 0, count);
}
