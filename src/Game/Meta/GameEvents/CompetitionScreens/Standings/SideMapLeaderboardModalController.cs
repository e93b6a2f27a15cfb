/*
 * Handles the play button of a side map event's leaderboard. If the side map is already open, it
 * offers the next round there; if not, it enters an active event and shows its home screen. Either
 * way the base class handles the press last.
 */
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.SideMap;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The leaderboard of an event with a side map, whose play button leads to that map.</summary>
public class SideMapLeaderboardModalController : EventLeaderboardModalController
{
    protected override void OnOkayButtonPressed()
    {
        if (ScreensManager.GetCurrentController() is SideMapController sideMap)
        {
            sideMap.TryToOpenStartRoundModal(playHaptic: true);
        }
        else if (GameEvent is SideMapGameEvent { Status: GameEventStatus.Active, HomeScreen: var home } gameEvent
            && ScreensManager.GetCurrentScreenType() != home)
        {
            // The event is entered before its home screen is built.
            gameEvent.Enter();
            LoadingProcessTracker.LogShowScreen(
                home.ToString(), ScreensManager.GetTrackingPreviousScreenType(), "SideMapLeaderboard");
            ScreensBuilder.ShowScreen(home, onScreenChange: null);
        }

        base.OnOkayButtonPressed();
    }
}
