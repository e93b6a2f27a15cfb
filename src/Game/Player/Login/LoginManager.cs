using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Player.Login;

/// <summary>Leads the player from the loading screen into the game.</summary>
public sealed class LoginManager : IContextInitializable
{
    private IScreensManager _screensManager = null!;
    private IScreensBuilder _screensBuilder = null!;

    public void InitializeByContext(IContext context)
    {
        _screensManager = context.Resolve<IScreensManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
    }

    public void Login() => LoginAsync().Forget();

    /// <summary>A request is refused while another change runs, and the loading screen may only just be coming.</summary>
    private async Task LoginAsync()
    {
        await Frames.Until(() => !_screensManager.IsTransitionInProgress);
        var commands = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        commands.AddCommand(new LoginQuillmoorCommand());
        string previous = _screensManager.GetTrackingPreviousScreenType();
        LoadingProcessTracker.LogShowScreen(nameof(ScreenType.EpisodeScreen), previous, "LoginGoTo");
        _screensBuilder.ShowScreen(ScreenType.EpisodeScreen, commands, ScreenType.None);
    }
}
