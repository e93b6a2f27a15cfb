using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Content.Cities;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>The map with its scenes to restore.</summary>
internal sealed class EpisodesFeature : Feature
{
    public override void RegisterScreens(IScreenRegisterer screens) =>
        screens.RegisterView<EpisodeScreenController, IEpisodeScreenViewPresenter>(ScreenType.EpisodeScreen);

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        var episodes = new EpisodeResourceManager();
        context.AddServiceToRegister(episodes);
        screenResources.Add(episodes);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new FlowController());
        context.AddServiceToRegister<IEpisodeTaskManager>(new EpisodeTaskManager());
    }
}
