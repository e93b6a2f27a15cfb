/*
 * Sends the funnels, logs the change to the loading screen and then shows it.
 * RegisterScreensCommand must have bound the screen before.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Services.Analytics.Funnels;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

public sealed class ShowLoadingScreenCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        FunnelTracker.SendFunnels();
        // Read before ShowScreen, so that the log names the screen the player is coming from.
        string previous = context.Resolve<IScreensManager>().GetTrackingPreviousScreenType();
        LoadingProcessTracker.LogShowScreen(nameof(ScreenType.LoadingScreen), previous, "CmdShowLoadingScreen");
        context.Resolve<IScreensBuilder>().ShowScreen<LoadingScreenController>(ScreenType.LoadingScreen, null);
        CurrentStatus = CommandStatus.Success;
    }
}
