/*
 * Carries out browsing, joining, founding, editing and leaving teams, and the managing of their
 * members. Changes go through Run, which allows one at a time behind the loader, and visible team
 * lists through Find. Both rest on Ask, which repeats a failed call once if the session could be
 * regained. Leaving, resigning, admin changes and kicks pass through Confirm first, whose yes
 * starts the Run. After success the presenter is refreshed, connected to the chat or left as it
 * is, depending on the action.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Social.Info;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Carries out what the player asks of teams, and asks first where it can't be taken back.</summary>
internal sealed class MembershipHandlers(SocialViewPresenter screen, IContext context)
{
    private readonly ISocialManager _socialManager = context.Resolve<ISocialManager>();
    private readonly ConnectionKeeper _connection = context.Resolve<ConnectionKeeper>();
    private readonly TeamWallet _wallet = new(context);

    /// <summary>The number of the highest level that the player has passed.</summary>
    public int PlayerLevel
    {
        get
        {
            string uid = context.Resolve<ILocationManager>().MainProgressionLocation.GetHighestPassedLevelUid();
            if (context.Resolve<ILevelsOrderingManager>().TryParseLevelUid(uid, out _, out int number))
                return number;

            // With the fallback of 0, ShowTeamInfoHandler finds the level sufficient only for
            // teams that require 0 or less.
            QzvDebug.Log(LogCat.Player, "Couldn't find level state with uid: " + uid);
            return 0;
        }
    }

    /// <summary>Whether there is a network and a session.</summary>
    public bool CanAskBackend => _connection.IsReady;

    public TeamLogoSelectionScreen LogoPicker => screen._logoSelectionScreen;

    /// <summary>Calls neither action while offline. A failure gives an empty list.</summary>
    public void BrowseTeamsHandler(Action onStart, Action<List<TeamPublicInfo>> onResult) =>
        Find(onStart, onResult, _socialManager.BrowseTeams);

    /// <inheritdoc cref="BrowseTeamsHandler"/>
    public void SearchTeamHandler(string query, Action onStart, Action<List<TeamPublicInfo>> onResult) =>
        Find(onStart, onResult, callback => _socialManager.SearchTeams(query, callback));

    /// <summary>Like <see cref="BrowseTeamsHandler"/>, for a list that is not on screen: a failure is not shown.</summary>
    public void PrefetchTeams(Action<List<TeamPublicInfo>> onResult) =>
        _socialManager.BrowseTeams((teams, _, _) => onResult(teams));

    public void ShowLevelPromptOverlayDialog(Transform joinButton, int requiredLevel) =>
        context.Resolve<IOverlayDialogManager>().ShowFloatingText(joinButton, "TEAM_LEVEL_EXCEEDED", requiredLevel);

    public void ShowTeamInfoHandler(TeamPublicInfo team)
    {
        if (!screen.TryHandleConnectionProblem())
            screen._teamInfoView.ShowTeamInfo(team, isMember: false, PlayerLevel >= team.RequiredLevel, this);
    }

    public void ShowCurrentTeamInfoHandler()
    {
        if (screen.TryHandleConnectionProblem())
            return;

        // A member has already been let in, so the required level counts as met whatever the
        // player's level is.
        if (_socialManager.CurrentTeam is { } team)
            screen._teamInfoView.ShowTeamInfo(TeamPublicInfo.Of(team), isMember: true, hasRequiredLevel: true, this);
        else
            QzvDebug.LogError(LogCat.Social, "Trying to show own team but it not set, can't show");
    }

    /// <summary>The teams that the player was looking through stay as they were.</summary>
    public void CloseTeamInfoHandler()
    {
        // Without a team and with the browse view active, nothing is refreshed, which is what
        // keeps the list. In the other cases the screen is brought in line with the current team.
        if (_socialManager.CurrentTeam is not null || !screen._browseTeamView.SceneObject.ActiveSelf)
            screen.RefreshTeamState();
    }

    public void JoinTeamButtonHandler(TeamPublicInfo team, Transform button) =>
        Run(done => _socialManager.JoinTeam(team.Id, done), screen.SubscribeChatConnect, button);

    /// <summary>The price is charged only once the team exists. Without the coins, the store opens.</summary>
    public void CreateTeamRequestHandler(TeamCreationData data)
    {
        // Checked before the price, so that a player who is offline gets the connection message
        // and not the store. Run checks again just before the call.
        if (screen.TryHandleConnectionProblem())
            return;

        if (!_wallet.CanPay(_socialManager.CreateTeamPrice))
        {
            OpenStore();
            return;
        }

        Run(done => _socialManager.CreateTeam(data, done), screen.SubscribeChatConnect);
    }

    /// <summary>The form stays open until the change is made, so that a failure loses nothing that was typed.</summary>
    public void EditTeamButtonHandler(TeamPublicInfo team)
    {
        if (screen.TryHandleConnectionProblem())
            return;

        TeamEditScreen form = screen._teamEditScreen;
        form.Show();
        form.Setup(team, this, (data, button) => Run(done => _socialManager.EditTeam(data, done), form.Hide, button));
    }

    public void LeaveTeamButtonHandler(TeamPublicInfo team) =>
        Confirm("TEAMS_LEAVE_TITLE", "TEAMS_LEAVE_DESCRIPTION", "TEAMS_LEAVE_CONFIRM", "TEAMS_LEAVE_DECLINE", null, () =>
            Run(done => _socialManager.LeaveTeam(team.Id, done), () =>
            {
                // Taken out before the refresh, so that whatever the refresh reads from the cached
                // list no longer contains the team just left.
                screen._browseTeamView.RemoveTeamFromCachedList(team.Id);
                screen.RefreshTeamState();
            }));

    public void ResignButtonHandler(TeamPublicInfo team) =>
        Confirm("RESIGN_TITLE", "RESIGN_DESCRIPTION", "RESIGN_CONFIRM", "RESIGN_DECLINE", null, () =>
            Run(done => _socialManager.ResignTeam(team.Id, done), screen.RefreshTeamState));

    public void AdminHandler(TeamMemberInfo member)
    {
        // The present role only selects the wording and the colour of the yes button. Both answers
        // lead to the same call.
        if (member.IsLeader)
        {
            Confirm("ADMIN_DIALOG2_TITLE", "ADMIN_DIALOG2_DESCRIPTION", "ADMIN_DIALOG2_YES", "ADMIN_DIALOG2_NO", member, Toggle);
            return;
        }

        Confirm("ADMIN_DIALOG1_TITLE", "ADMIN_DIALOG1_DESCRIPTION", "ADMIN_DIALOG1_YES", "ADMIN_DIALOG1_NO", member, Toggle);
        // Must follow Confirm, whose setup paints the yes button red again. If Confirm stopped at
        // a connection problem, the colour lasts only until the next setup.
        screen._dialogScreen.MarkAsHarmless();

        // The team is read when the player says yes, not when the question opens.
        void Toggle() => Run(done => _socialManager.AdminPlayer(_socialManager.CurrentTeam?.TeamUid, member, done));
    }

    /// <summary>Removes a member from the team. A ban needs a second confirmation.</summary>
    public void KickHandler(TeamMemberInfo member, bool banUser)
    {
        if (!banUser)
        {
            Confirm("KICK_DIALOG1_TITLE", "KICK_DIALOG1_DESCRIPTION", "KICK_DIALOG1_YES", "KICK_DIALOG1_NO", member, Remove);
            return;
        }

        // The second question can reuse the same dialog because it hides before it calls the yes
        // action. In the opposite order, that hiding would close the question just opened.
        Confirm("KICK_BAN_DIALOG1_TITLE", "KICK_BAN_DIALOG1_DESCRIPTION", "KICK_DIALOG1_YES", "KICK_DIALOG1_NO", member, () =>
            Confirm("KICK_DIALOG2_TITLE", "KICK_DIALOG2_DESCRIPTION", "KICK_DIALOG2_YES", "KICK_DIALOG2_NO", member, Remove));

        void Remove() => Run(done => _socialManager.KickPlayer(_socialManager.CurrentTeam?.TeamUid, member, banUser, done));
    }

    private void Confirm(string title, string description, string yes, string no, TeamMemberInfo? member, Action onYes)
    {
        // Asked here so that no question opens offline. Run asks again, as the connection may be
        // lost while the player thinks.
        if (screen.TryHandleConnectionProblem())
            return;

        DialogScreen dialog = screen._dialogScreen;
        dialog.Show();
        if (member is null)
        {
            dialog.Setup(title, description, yes, no, onYes);
            return;
        }

        // The composed text is set raw, so the name is escaped to keep markup characters in it
        // from being read as rich text.
        string text = context.Resolve<ILocalizationManager>().getLocalizedTextWithArgs(description, RichText.Escape(member.Name));
        dialog.SetupRawText(title, text, yes, no, onYes);
    }

    /// <summary>Runs a change behind the loader, and shows its error if it fails.</summary>
    private void Run(Action<Action<bool, string>> change, Action? onSuccess = null, Transform? button = null)
    {
        // A request made while another is loading is dropped silently. The change must call back,
        // since nothing else here lowers the loading flag.
        if (screen.IsLoading || screen.TryHandleConnectionProblem(button))
            return;

        screen.IsLoading = true;
        Ask(change, (success, error) =>
        {
            // Lowered before the success action, so that this action may itself start another Run.
            screen.IsLoading = false;
            if (success)
                onSuccess?.Invoke();
            else
                screen.ShowError(error);
        });
    }

    private void Find(
        Action onStart, Action<List<TeamPublicInfo>> onResult, Action<Action<List<TeamPublicInfo>, bool, string>> find)
    {
        if (screen.TryHandleConnectionProblem())
            return;

        onStart();
        // Ask passes on only success and error, so the list travels in this captured variable. A
        // repeated call overwrites what the first one left.
        List<TeamPublicInfo> teams = [];
        Ask(done => find((found, success, error) =>
        {
            teams = found;
            done(success, error);
        }), (success, error) =>
        {
            if (!screen.IsAlive())
                return;

            // The list is handed over on failure too, so the caller can end the wait that onStart
            // began. The error follows.
            onResult(teams);
            if (!success)
                screen.ShowError(error);
        });
    }

    /// <summary>Makes a call, and makes it again if it failed because the session had expired.</summary>
    private void Ask(Action<Action<bool, string>> call, Action<bool, string> onDone)
    {
        // If the first call fails and the session is regained, the second answer goes straight to
        // onDone, good or bad, so there is at most one repeat. If it is not regained, onDone gets
        // the first error.
        call((success, error) =>
        {
            if (success)
                onDone(success, error);
            else
                RepeatAsync(error).Forget();
        });

        async Task RepeatAsync(string error)
        {
            if (await _connection.RegainSessionAsync())
                call(onDone);
            else
                onDone(false, error);
        }
    }

    /// <summary>The team screen comes back on the tab that was used last, which is the one for founding.</summary>
    private void OpenStore()
    {
        var store = context.Resolve<IModalsBuilder>().CreateModalView<StoreModalController>(ModalsType.Store)!;
        // The way back is registered before the store is shown, and the team screen hides only
        // after that.
        store.SetupOnCloseAction(() => _socialManager.ShowSocialModal(), invokeOnPurchaseFlowFinish: true);
        PurchasePath.Start(TeamFounding.Family);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        _socialManager.HideSocialModal();
    }
}
