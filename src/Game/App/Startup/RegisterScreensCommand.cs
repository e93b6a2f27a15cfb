using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Levels.Screens;
using Tilewind.Levels.SideMap;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Says which controller and which view make each screen.</summary>
public sealed class RegisterScreensCommand(LoadingViewPresenter loadingScreenViewPresenter) : CommandBase
{
    private readonly LoadingViewPresenter _loadingScreenViewPresenter = loadingScreenViewPresenter;

    public override void Execute(IContext context)
    {
        IScreenRegisterer screens = context.Resolve<IScreenRegisterer>()
            .RegisterView<LoadingScreenController, ILoadingViewPresenter>(
                ScreenType.LoadingScreen, () => _loadingScreenViewPresenter)
            .RegisterView<LevelControllerWrapper, ILevelViewPresenter>(ScreenType.LevelScreen);
        screens.PreloadView<LevelControllerWrapper, ILevelViewPresenter>(ScreenType.LevelScreen).Forget();
        screens.RegisterView<EpisodeScreenController, IEpisodeScreenViewPresenter>(ScreenType.EpisodeScreen);
        screens.RegisterView<SideMapController, ISideMapViewPresenter>(ScreenType.SideMapScreen);
        screens.RegisterView<SideMapLevelControllerWrapper, ILevelViewPresenter>(ScreenType.SideMapLevelScreen);
        CurrentStatus = CommandStatus.Success;
    }
}
