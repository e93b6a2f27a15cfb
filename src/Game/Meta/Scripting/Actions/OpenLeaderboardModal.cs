using Tilewind.App.Contexts;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Locks;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the leaderboards on "tab", written in its exact case; on the world's players for any other value.</summary>
public sealed class OpenLeaderboardModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        !context.Resolve<ILockManager>().IsLocked("trophies", LockItemType.Quests);

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        string? asked = actionParams.Find("tab");
        string tab = LeaderboardFilterTypes.IsValid(asked) ? asked : LeaderboardFilterTypes.PlayersWorld;
        context.Resolve<ILeaderboardManager>().ShowLeaderboard(tab, actionParams.GetShowMode());
    }
}
