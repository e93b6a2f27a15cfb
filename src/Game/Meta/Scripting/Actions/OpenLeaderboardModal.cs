using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the leaderboards on "tab", written in its exact case; on the world's players for any other value.</summary>
public sealed class OpenLeaderboardModal : InstantAction, IDeepLinkAction
{
    internal const string WeeklyTab = "PlayersWeekly";

    private const string DefaultTab = "PlayersWorld";

    private static readonly string[] s_tabs = ["TeamsWorld", "TeamsCountry", DefaultTab, "PlayersCountry", WeeklyTab];

    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        !context.Resolve<ILockManager>().IsLocked("trophies", LockItemType.Quests);

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        string tab = s_tabs.FirstOrDefault(known => known == actionParams.Find("tab"), DefaultTab);
        context.Resolve<ILeaderboardManager>().ShowLeaderboard(tab, actionParams.GetShowMode());
    }
}
