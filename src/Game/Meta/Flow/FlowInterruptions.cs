using Tilewind.Meta.Episodes.Screens;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Flow;

/// <summary>Routes taps through the post-level flow of a map.</summary>
public static class FlowInterruptions
{
    /// <summary>Hands the request to the current screen if that is a map, and otherwise runs its action at once.</summary>
    public static void RunThroughFlow(this IScreensManager screensManager, InterruptionData request)
    {
        if (screensManager.GetCurrentController() is IFlowScreenController map)
            map.InterruptFlow(request);
        else
            request.Action?.Invoke();
    }

    /// <param name="screensManager">Gives the controller of the current screen.</param>
    /// <param name="action">What the tap does.</param>
    /// <param name="modalsFilter">A stored tap is dropped if the flow shows one of these modals before its turn.</param>
    public static void RunThroughFlow(this IScreensManager screensManager, Action action, params ModalsType[] modalsFilter) =>
        screensManager.RunThroughFlow(new InterruptionData { Action = action, ModalsFilter = modalsFilter });

    /// <summary>Goes from a side map to the episode screen.</summary>
    /// <param name="screensBuilder">Shows the screen.</param>
    /// <param name="screensManager">Names the screen that is left.</param>
    /// <param name="source">The name of the caller in the loading metrics.</param>
    public static void ReturnToEpisodeScreen(this IScreensBuilder screensBuilder, IScreensManager screensManager, string source)
    {
        string previous = screensManager.GetTrackingPreviousScreenType();
        LoadingProcessTracker.LogShowScreen(nameof(ScreenType.EpisodeScreen), previous, source);
        screensBuilder.ShowScreen<EpisodeScreenController, FlowActionsScreenControllerFlowParam>(
            ScreenType.EpisodeScreen,
            transitionCommands: null,
            new FlowActionsScreenControllerFlowParam(FlowController.FlowType.Manual, callback: null));
    }
}
