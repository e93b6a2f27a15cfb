/*
 * Shows the leaderboards on the weekly players' tab, in the mode read from the parameters. The
 * check wants the tournament unlocked and active now; the execution does not test this again.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Leaderboards;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenWeeklyLeaderboardModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        context.Resolve<WeeklyLeaderboardManager>() is { IsWeeklyTournamentUnlocked: true, ActiveTimeNow: true };

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        context.Resolve<ILeaderboardManager>().ShowLeaderboard(LeaderboardFilterTypes.PlayersWeekly, actionParams.GetShowMode());
}
