/*
 * Takes two pictures of each scene in order: one with the scene's progress list emptied, one with
 * the ids of its task configs in it. Each state is made by changing that list and then reloading
 * the map screen, so the list has to be changed before ShowAsync runs. ShowAsync hands over to
 * takePicture only when the map is on screen again with no transition running.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Episodes;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Bots;

/// <summary>Shows every scene worn and restored. The player's progress in the scenes is overwritten.</summary>
internal static class SceneTour
{
    private const double SettlingSeconds = 4;

    public static async Task ShowAllAsync(Func<string, Task> takePicture)
    {
        RootServices holder = new SceneObject("Services").Add<RootServices>();
        IContext context = holder.Found!;
        var screens = context.Resolve<IScreensManager>();
        var scenes = context.Resolve<IEpisodicScenesManager>();
        var tasks = context.Resolve<IEpisodeTaskManager>();
        await Frames.Until(IsOnMap, holder.LifeToken);
        foreach (ScenesConfig scene in scenes.OrderedScenes.ToList())
        {
            context.Resolve<IPlayerManager>().Player!.PlayerDO.CurrentEpisodeScene = scene.Uid;
            // The list is changed in place and never handed back, so the tour relies on this being
            // the list that the scenes read.
            List<string> built = tasks.GetProgressOf(scene.Uid);
            built.Clear();
            await ShowAsync(scene.Uid, "worn");
            built.AddRange(tasks.GetOrCreateConfigsOf(scene.Uid).Select(static task => task.Uid));
            await ShowAsync(scene.Uid, "restored");
        }

        holder.SceneObject.DestroyNow();

        bool IsOnMap() => !screens.IsTransitionInProgress && screens.GetCurrentScreenType() == ScreenType.EpisodeScreen;

        async Task ShowAsync(string uid, string state)
        {
            context.Resolve<IModalsManager>().HideAllModals();
            IEpisodicScenesManager.SceneToLoad = uid;
            scenes.ShouldReloadScene = true;
            screens.EnforceTransition();
            context.Resolve<IScreensBuilder>().ReloadScreen(onReloadComplete: null);
            // The fixed wait comes before the check because the map may still count as shown just
            // after the reload is asked for.
            await Frames.Delay(SettlingSeconds, holder.LifeToken);
            await Frames.Until(IsOnMap, holder.LifeToken);
            await takePicture($"Scene-{uid}-{state}");
        }
    }
}
