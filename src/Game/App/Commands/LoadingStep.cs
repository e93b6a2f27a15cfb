/*
 * Freezes a command's tracking name and the names of the current and previous screens in one
 * value, so that the start and the end of a step are reported under the same three names even if
 * the command changes the screen.
 */
using Tilewind.App.Contexts;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Commands;

/// <summary>A command as a step of loading: its name and between which screens it runs.</summary>
internal readonly record struct LoadingStep(string CommandName, string ScreenName, string PreviousScreenName)
{
    public static LoadingStep Of(CommandBase command, IContext context)
    {
        // Without a screens manager current becomes None, so the step is reported under
        // ScreenNameMain, with ScreenNameSplash as the previous screen.
        var screens = context.Resolve<IScreensManager?>(allowNull: true);
        ScreenType current = screens?.GetCurrentScreenType() ?? ScreenType.None;
        return new LoadingStep(
            command.GetTrackingName(),
            current == ScreenType.None ? LoadingProcessTracker.ScreenNameMain : current.ToString(),
            screens?.GetTrackingPreviousScreenType() ?? LoadingProcessTracker.ScreenNameSplash);
    }

    public void Start() => LoadingProcessTracker.StartStep(CommandName, ScreenName, PreviousScreenName);

    public void End() => LoadingProcessTracker.EndStep(CommandName, ScreenName, PreviousScreenName);
}
