/*
 * Decides what the player gets when no next level is left, and may lead to an event's side map
 * even before that. TryToOpenEndOfContent either starts the change to the side map and returns
 * true, or returns false before it marks or shows anything, so callers use it as a test that ends
 * their own path. OfferWhatFollowsTheLastLevel falls back to a message when it returns false.
 */
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.SideMap;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

// What comes when the player has won every level.
public sealed partial class EpisodeScreenController
{
    private static bool IsActiveEndOfContent(GameEventBase gameEvent) =>
        gameEvent is EndOfContentGameEvent { Status: GameEventStatus.Active };

    private void OfferWhatFollowsTheLastLevel()
    {
        if (!CanOpenLevel() || TryToOpenEndOfContent())
            return;

        _genericModalFactory.ShowWithOkButton(
            _localizationManager.getLocalizedText("ALL_LEVELS_WON_TITLE"),
            _localizationManager.getLocalizedText("ALL_LEVELS_WON_MESSAGE"),
            callback: null,
            autocloseOnOk: true);
    }

    /// <summary>Goes to the map of an event that goes on where the levels end, for those who know it or have no other.</summary>
    private bool TryToOpenEndOfContent()
    {
        // While main levels remain, only an event whose introduction was already shown passes.
        // Once the main progression is completed, an unseen one passes too.
        if (!ConnectivityStatusManager.ConnectivityReachable
            || _gameEventManager.GetHighestPriorityEvent(IsActiveEndOfContent) is not EndOfContentGameEvent gameEvent
            || !(gameEvent.IntroductionAlreadyShown || _locationManager.MainProgressionLocation.IsCompleted))
            return false;

        LoadingProcessTracker.LogShowScreen(
            gameEvent.HomeScreen.ToString(), ScreensManager.GetTrackingPreviousScreenType(), "FlowActionsScreenController");
        gameEvent.MarkIntroDone();
        _playerManager.MarkDirty(force: false);
        ScreensBuilder.ShowScreen<SideMapController, FlowActionsScreenControllerFlowParam>(
            ScreenType.SideMapScreen,
            transitionCommands: null,
            new FlowActionsScreenControllerFlowParam(FlowController.FlowType.Manual, OpenRound));
        return true;
    }

    /// <summary>
    /// The controller is looked up when the callback runs, so nothing opens if another screen is
    /// current by then.
    /// </summary>
    private void OpenRound() => (ScreensManager.GetCurrentController() as SideMapController)?.TryToOpenStartRoundModal(playHaptic: true);
}
