/*
 * Fills the screen registerer in three steps: the loading screen, the screens of the features,
 * then those of the debug tools. ShowLoadingScreenCommand opens the screen bound here, so it has
 * to run later.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Debug;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Binds the loading screen, and lets every feature bind its screens to their controllers and views.</summary>
public sealed class RegisterScreensCommand(LoadingViewPresenter loadingScreenViewPresenter) : CommandBase
{
    private readonly LoadingViewPresenter _loadingScreenViewPresenter = loadingScreenViewPresenter;

    public override void Execute(IContext context)
    {
        // The factory hands out the presenter given to the constructor and creates no new one.
        IScreenRegisterer screens = context.Resolve<IScreenRegisterer>()
            .RegisterView<LoadingScreenController, ILoadingViewPresenter>(
                ScreenType.LoadingScreen, () => _loadingScreenViewPresenter);
        foreach (Feature feature in FeatureServices.All)
            feature.RegisterScreens(screens);

        // Without debug tools Tools is null and the step is skipped.
        DebugHooks.Tools?.RegisterScreens(screens);
        CurrentStatus = CommandStatus.Success;
    }
}
