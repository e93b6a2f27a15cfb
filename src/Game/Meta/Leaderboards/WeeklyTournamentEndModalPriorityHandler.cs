/*
 * Offers the weekly ranks as an automatic popup once the joined period is over. ShouldShow is the
 * gate and reads the current state of the managers on each call; Show then checks that there are
 * scores to draw, requests the leaderboard and reports the outcome through the callback.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Social;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Leaderboards;

/// <summary>Opens the final standings of the weekly tournament on the map. Closing them pays the prize.</summary>
public sealed class WeeklyTournamentEndModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly ISocialManager _socialManager = context.Resolve<ISocialManager>();
    private readonly ILeaderboardManager _leaderboardManager = context.Resolve<ILeaderboardManager>();
    private readonly WeeklyLeaderboardManager _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();

    /// <summary>
    /// An ended period is not enough: its final standings must have arrived too. A player with no
    /// weekly trophies gets no popup.
    /// </summary>
    public override bool ShouldShow(ScreenType currentScreen) =>
        ConnectivityStatusManager.ConnectivityReachable
        && _socialManager.IsSocialUnlocked
        && _weeklyLeaderboardManager is { IsWeeklyTournamentUnlocked: true, WeeklyTrophiesScore: >= 1 }
        && _leaderboardManager.GotAtLeastOneResponse
        && _weeklyLeaderboardManager is { Status: WeeklyLeaderboardStatus.Ended, HasFinalStandings: true };

    /// <summary>
    /// As an iterator it does nothing until first advanced; that one step makes the request and
    /// calls the callback with false if no category has data.
    /// </summary>
    public override IEnumerator Show(Action<bool> successCallback)
    {
        bool hasData = _leaderboardManager.HasValidDataInAnyCategory();
        if (hasData)
        {
            _leaderboardManager.AutoShowLeaderboard(LeaderboardFilterTypes.PlayersWeekly, ShowMode.Delayed);
        }
        else
        {
            QzvDebug.Log(
                LogCat.Social, "Expected to show leaderboard progress animation, but ranks modal can't get any scores data");
        }

        successCallback(hasData);
        yield break;
    }
}
