using Tilewind.App.Contexts;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Switches to the screen named by "screen"; with "force" also when it is the current one.</summary>
/// <remarks>Completes when the change is over, whether it succeeded or not. An unknown name does nothing.</remarks>
public sealed class ShowScreenAction : ISimpleAction
{
    private const string ScreenKey = "screen";

    public static ScreenType GetScreenByString(string? screenName) => screenName?.ToLowerInvariant() switch
    {
        "match" or "match3" or "match3screen" => ScreenType.LevelScreen,
        "sidemap" or "sidemapscreen" => ScreenType.SideMapScreen,
        "episodescreen" => ScreenType.EpisodeScreen,
        _ => ScreenType.None,
    };

    public Task ExecuteAsync(IContext context, string param) =>
        ExecuteAsync(context, new Dictionary<string, string> { [ScreenKey] = param });

    public async Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        ScreenType target = GetScreenByString(actionParams.Find(ScreenKey));
        if (target == ScreenType.None)
            return;

        var screensBuilder = context.Resolve<IScreensBuilder>();
        var screensManager = context.Resolve<IScreensManager>();

        // A request during a change would be refused; the action then ends with that change.
        bool isWanted = target != screensBuilder.CurrentScreenType || actionParams.Has("force");
        if (isWanted && !screensManager.IsTransitionInProgress)
        {
            string previous = screensManager.GetTrackingPreviousScreenType();
            LoadingProcessTracker.LogShowScreen(target.ToString(), previous, nameof(ShowScreenAction));
            screensBuilder.ShowScreen(target, onScreenChange: null);
        }
        else if (!isWanted && screensManager.GetCurrentScreenType() == target)
        {
            return;
        }

        await Frames.Until(() => !screensManager.IsTransitionInProgress);
    }
}
