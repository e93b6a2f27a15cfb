/*
 * Connects the ranks tab to the leaderboards. ReportTap chooses the category and stores it, and
 * ShowModal opens that category, so a tap has to be reported before the modal is shown.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Locks;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Hud.BottomBar;

internal sealed class LeaderboardsTab(IContext context) : BottomBarTab(context)
{
    /// <summary>
    /// Opens if ShowModal runs before any tap was reported, and is the fallback handed to the
    /// manager's choice.
    /// </summary>
    private const string DefaultCategory = LeaderboardFilterTypes.PlayersCountry;

    private readonly ILeaderboardManager _leaderboardManager = context.Resolve<ILeaderboardManager>();

    /// <summary>The leaderboard that had news at the last tap.</summary>
    private string _category = DefaultCategory;

    public override BottomBarController.ButtonType Type => BottomBarController.ButtonType.LeaderBoards;

    public override ModalsType Modal => ModalsType.LeaderboardModal;

    public override INotifierStatus Notifier => Notifications.GetNotifierByType(NotifierType.AllLeaderboardsNotifier);

    public override bool IsUnlocked => _leaderboardManager.IsTrophiesUnlocked;

    public override LockItemIdentity Lock => new("trophies", LockItemType.Quests);

    /// <summary>
    /// Picks the category anew at each tap, so an earlier choice does not linger.
    /// </summary>
    public override void ReportTap()
    {
        (_category, int status) = _leaderboardManager.GetCategoryBasedOnNotifications(DefaultCategory);
        // Calls the static overload of the base class, which plays the sound and logs the category
        // with its status.
        ReportTap("leader_boards", _category, status);
    }

    public override void ShowModal() => _leaderboardManager.ShowLeaderboard(_category, ShowMode.Delayed);

    public override void HideModal() => _leaderboardManager.HideLeaderboard();
}
