using System.Collections;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Flow;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

// The way back to the place that the player restores: on the player's own wish, or because the event is over.
public sealed partial class SideMapController
{
    private Routine? _eventEndRoutine;

    private bool IsGameEventEnded()
    {
        if (CurrentEvent is not { } gameEvent)
            return true;

        TimeSpan timeLeft = gameEvent.GetTimeLeft();
        gameEvent.TryCompleteRelativeEvent();
        return timeLeft <= TimeSpan.Zero || gameEvent.Status is GameEventStatus.Ended or GameEventStatus.Missing;
    }

    private void HandleEventEnd()
    {
        if (IsGameEventEnded())
            ReturnToEpisodeScreen();
        else if (_eventEndRoutine is not { Done: false })
            _eventEndRoutine = _routineExecutor.StartCoroutine(ReturnWhenEventEnds());
    }

    private IEnumerator ReturnWhenEventEnds()
    {
        // The event's clock goes on while the game is paused, the routine's does not.
        while (CurrentEvent?.GetTimeLeft() is { } left && left > TimeSpan.Zero)
            yield return Wait.RealSeconds((float)left.TotalSeconds);

        // Whoever looks at a modal then would stay on a map that has no use any more.
        while (ModalsManager.IsShowingAModal(includingQueue: true))
            yield return null;

        ReturnToEpisodeScreen();
    }

    private void StopWaitingForEnd()
    {
        _routineExecutor.StopCoroutine(_eventEndRoutine);
        _eventEndRoutine = null;
    }

    private void OnScreenChanged(ScreenType screen)
    {
        if (IsGameEventEnded())
            ReturnToEpisodeScreen();
    }

    private void ReturnToEpisodeScreen()
    {
        if (ScreensManager.GetCurrentController() is IFlowScreenController map)
            map.InterruptFlow(new InterruptionData { Action = LeaveUnlessModalShows });
        else
            LeaveUnlessModalShows();
    }

    private void LeaveUnlessModalShows()
    {
        if (ModalsManager.IsShowingAModal(includingQueue: true))
            return;

        LoadingProcessTracker.LogShowScreen(
            nameof(ScreenType.EpisodeScreen), ScreensManager.GetTrackingPreviousScreenType(), "AutoReturn");
        ShowEpisodeScreen();
    }

    private void ShowEpisodeScreen() =>
        ScreensBuilder.ShowScreen<EpisodeScreenController, FlowActionsScreenControllerFlowParam>(
            ScreenType.EpisodeScreen,
            transitionCommands: null,
            new FlowActionsScreenControllerFlowParam(FlowController.FlowType.Manual, callback: null));

    private void OnViewScene(ViewEpisodicSceneEvent request)
    {
        if (_episodicScenesManager is { } scenes)
            scenes.UICurrentSceneUid = request.Arg0;

        OpenScene(EpisodeScreenMode.Replay, request.Arg0, new EpisodicSceneOpenData(request.Arg1, request.Arg2));
    }

    private void OnBuildScene(BuildEpisodicSceneEvent request) =>
        OpenScene(EpisodeScreenMode.Construction, request.Arg0, new EpisodicSceneOpenData(request.Arg1, request.Arg2));

    private void OpenScene(EpisodeScreenMode mode, string? sceneUid, EpisodicSceneOpenData openData)
    {
        IEpisodicScenesManager.SceneToLoad = sceneUid;
        if (_episodicScenesManager is { } scenes)
            (scenes.ScreenMode, scenes.OpenData) = (mode, openData);

        _genericHudManager.ForceShowBottomBar(false);
        ShowEpisodeScreen();
    }
}
