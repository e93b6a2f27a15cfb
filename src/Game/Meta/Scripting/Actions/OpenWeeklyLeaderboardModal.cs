using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenWeeklyLeaderboardModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        context.Resolve<WeeklyLeaderboardManager>() is { IsUnlocked: true, ActiveTimeNow: true };

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        context.Resolve<ILeaderboardManager>().ShowLeaderboard(OpenLeaderboardModal.WeeklyTab, actionParams.GetShowMode());
}
