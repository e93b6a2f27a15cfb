/*
 * Connects the episode part of the game to the app. The modal and screen methods pair each
 * controller with the view presenter interface it works through, under the type by which it is
 * later requested. The other two methods create the resource manager and the services. These
 * objects find each other through the context rather than by constructor arguments:
 * EpisodicScenesManager, for example, resolves EpisodeResourceManager and IEpisodeTaskManager when
 * it is initialized.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Content.Cities;
using Tilewind.Meta.Episodes.Completion;
using Tilewind.Meta.Episodes.Journal;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>The episode screen with its scenes, tasks and travel journal, and the flow of the maps.</summary>
internal sealed class EpisodesFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<ZazevovozizModalController, IZazevovozizModalViewPresenter>(ModalsType.ZazevovozizModal);
        modals.RegisterView<ZazevovozizSnapshotModalController, IZazevovozizSnapshotModalViewPresenter>(
            ModalsType.ZazevovozizSnapshotModal);
        modals.RegisterView<SnapshotTaskModalController, ISnapshotTaskModalViewPresenter>(ModalsType.SnapshotTaskModal);
        modals.RegisterView<SceneCompletionModalController, ISceneCompletionModalViewPresenter>(ModalsType.SceneCompletionModal);
        modals.RegisterView<TapToSkipModalController, ITapToSkipModalViewPresenter>(ModalsType.TapToSkipModal);
        modals.RegisterView<AssetsLoadingModalController, IAssetsLoadingModalViewPresenter>(ModalsType.AssetsLoadingModal);
    }

    public override void RegisterScreens(IScreenRegisterer screens) =>
        screens.RegisterView<EpisodeScreenController, IEpisodeScreenViewPresenter>(ScreenType.EpisodeScreen);

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        // One instance goes to both places, so the service that others resolve and the entry in
        // the list of screen resources share the same loaded state.
        var episodes = new EpisodeResourceManager();
        context.AddServiceToRegister(episodes);
        screenResources.Add(episodes);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new FlowController());
        // Registered under its interface, because EpisodicScenesManager and the travel journal
        // resolve IEpisodeTaskManager and not the class.
        context.AddServiceToRegister<IEpisodeTaskManager>(new EpisodeTaskManager());
        context.AddServiceToRegister<IEpisodicScenesManager>(new EpisodicScenesManager());
        context.AddServiceToRegister(new QuickActionsManager());
    }
}
