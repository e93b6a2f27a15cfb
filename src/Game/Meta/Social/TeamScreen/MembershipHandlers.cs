using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>Carries out what the player asks of teams, and asks first where it can't be taken back.</summary>
internal sealed class MembershipHandlers(SocialViewPresenter screen, IContext context)
{
    private const string CreateTeamStep = "create_team";

    private readonly ISocialManager _socialManager = context.Resolve<ISocialManager>();
    private readonly TeamWallet _wallet = new(context);

    /// <summary>The number of the highest level that the player has passed.</summary>
    public int PlayerLevel
    {
        get
        {
            string uid = context.Resolve<ILocationManager>().MainProgressionLocation.GetHighestPassedLevelUid();
            if (context.Resolve<ILevelsOrderingManager>().TryParseLevelUid(uid, out _, out int number))
                return number;

            QzvDebug.Log(LogCat.Player, "Couldn't find level state with uid: " + uid);
            return 0;
        }
    }

    public TeamLogoSelectionScreen LogoPicker => screen._logoSelectionScreen;

    /// <summary>Calls neither action while offline. A failure gives an empty list.</summary>
    public void BrowseTeams(Action onStart, Action<List<TeamPublicInfo>> onResult) =>
        Find(onStart, onResult, _socialManager.BrowseTeams);

    /// <inheritdoc cref="BrowseTeams"/>
    public void SearchTeams(string query, Action onStart, Action<List<TeamPublicInfo>> onResult) =>
        Find(onStart, onResult, callback => _socialManager.SearchTeams(query, callback));

    /// <summary>Renews the service's suggestions for the next time, without a word about failure.</summary>
    public void PrefetchTeams() => _socialManager.BrowseTeams(null);

    public void ShowTeamInfo(TeamPublicInfo team)
    {
        if (!screen.TryHandleConnectionProblem())
            screen._teamInfoView.ShowTeamInfo(team, isMember: false, PlayerLevel >= team.RequiredLevel, this);
    }

    public void ShowCurrentTeamInfo()
    {
        if (screen.TryHandleConnectionProblem())
            return;

        if (_socialManager.CurrentTeam is { } team)
            screen._teamInfoView.ShowTeamInfo(new TeamPublicInfo(team), isMember: true, hasRequiredLevel: true, this);
        else
            QzvDebug.LogError(LogCat.Social, "Trying to show own team but it not set, can't show");
    }

    public void Join(TeamPublicInfo team, Transform button) =>
        Run(done => _socialManager.JoinTeam(team.Id, done), screen.SubscribeChatConnect, button);

    /// <summary>The price is charged only once the team exists. Without the coins, the store opens.</summary>
    public void Create(TeamCreationData data)
    {
        if (screen.TryHandleConnectionProblem())
            return;

        if (!_wallet.CanPay(_socialManager.CreateTeamPrice))
        {
            OpenStore();
            return;
        }

        Run(done => _socialManager.CreateTeam(data, done), () =>
        {
            _wallet.Pay(_socialManager.CreateTeamPrice, CreateTeamStep);
            screen.SubscribeChatConnect();
        });
    }

    /// <summary>The form stays open until the change is made, so that a failure loses nothing that was typed.</summary>
    public void Edit(TeamPublicInfo team)
    {
        if (!screen.TryHandleConnectionProblem())
        {
            screen._teamEditScreen.Open(team, this, (data, button) =>
                Run(done => _socialManager.EditTeam(data, done), screen._teamEditScreen.Hide, button));
        }
    }

    public void Leave(TeamPublicInfo team) =>
        Confirm("TEAMS_LEAVE_TITLE", "TEAMS_LEAVE_DESCRIPTION", "TEAMS_LEAVE_CONFIRM", "TEAMS_LEAVE_DECLINE", null, () =>
            Run(done => _socialManager.LeaveTeam(team.Id, done), () =>
            {
                screen._browseTeamView.RemoveTeamFromCachedList(team.Id);
                screen.RefreshTeamState();
            }));

    public void Resign(TeamPublicInfo team) =>
        Confirm("RESIGN_TITLE", "RESIGN_DESCRIPTION", "RESIGN_CONFIRM", "RESIGN_DECLINE", null, () =>
            Run(done => _socialManager.ResignTeam(team.Id, done), screen.RefreshTeamState));

    public void ToggleAdmin(TeamMemberInfo member)
    {
        if (member.IsLeader)
            Confirm("ADMIN_DIALOG2_TITLE", "ADMIN_DIALOG2_DESCRIPTION", "ADMIN_DIALOG2_YES", "ADMIN_DIALOG2_NO", member, Toggle);
        else
            Confirm("ADMIN_DIALOG1_TITLE", "ADMIN_DIALOG1_DESCRIPTION", "ADMIN_DIALOG1_YES", "ADMIN_DIALOG1_NO", member, Toggle);

        void Toggle() => Run(done => _socialManager.AdminPlayer(_socialManager.CurrentTeam?.TeamUid, member, done));
    }

    /// <summary>A ban asks twice.</summary>
    public void Kick(TeamMemberInfo member, bool banUser)
    {
        if (!banUser)
        {
            Confirm("KICK_DIALOG1_TITLE", "KICK_DIALOG1_DESCRIPTION", "KICK_DIALOG1_YES", "KICK_DIALOG1_NO", member, Remove);
            return;
        }

        Confirm("KICK_BAN_DIALOG1_TITLE", "KICK_BAN_DIALOG1_DESCRIPTION", "KICK_DIALOG1_YES", "KICK_DIALOG1_NO", member, () =>
            Confirm("KICK_DIALOG2_TITLE", "KICK_DIALOG2_DESCRIPTION", "KICK_DIALOG2_YES", "KICK_DIALOG2_NO", member, Remove));

        void Remove() => Run(done => _socialManager.KickPlayer(_socialManager.CurrentTeam?.TeamUid, member, banUser, done));
    }

    private void Confirm(string title, string description, string yes, string no, TeamMemberInfo? member, Action onYes)
    {
        if (!screen.TryHandleConnectionProblem())
            screen._dialogScreen.Ask(title, description, yes, no, onYes, member?.Name);
    }

    /// <summary>Runs a change behind the loader, and shows its error if it fails.</summary>
    private void Run(Action<Action<bool, string>> change, Action? onSuccess = null, Transform? button = null)
    {
        if (screen.IsLoading || screen.TryHandleConnectionProblem(button))
            return;

        screen.IsLoading = true;
        change((success, error) =>
        {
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
        find((teams, success, error) =>
        {
            if (!screen.IsAlive())
                return;

            onResult(teams);
            if (!success)
                screen.ShowError(error);
        });
    }

    /// <summary>The team screen comes back on the tab that was used last, which is the one for founding.</summary>
    private void OpenStore()
    {
        var store = context.Resolve<IModalsBuilder>().CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(() => _socialManager.ShowSocialModal(), invokeOnPurchaseFlowFinish: true);
        PurchasePath.Start(CreateTeamStep);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        _socialManager.HideSocialModal();
    }
}
