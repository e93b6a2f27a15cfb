using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Episodes;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that restore scenes.</summary>
internal static class JourneyScenes
{
    extension(Journey journey)
    {
        public int Stars => journey.Resolve<IPlayerManager>().StarCount;

        /// <summary>The uids of the built tasks of a scene, in the order of building.</summary>
        public List<string> BuiltTasks(string sceneUid) => journey.Resolve<IEpisodeTaskManager>().GetProgressOf(sceneUid);

        /// <summary>Goes from the map to the pins of its scene.</summary>
        public void OpenConstruction()
        {
            journey.ClosePopups();
            journey.Tap("BuildButton");
            journey.WaitFor("ExitButton");
            journey.Run(1.5);
        }

        /// <summary>Rebuilds the map after its progress was changed in code.</summary>
        public void ReloadScene()
        {
            journey.Modals.HideAllModals();
            journey.Resolve<IEpisodicScenesManager>().ShouldReloadScene = true;
            journey.Game.Screens.EnforceTransition();
            journey.Resolve<IScreensBuilder>().ReloadScreen(onReloadComplete: null);
            journey.Run(1);
            journey.WaitForScreen(ScreenType.EpisodeScreen);
        }
    }

    /// <summary>
    /// Changes a save so that the last of the scenes is the current one, each with the given number of tasks built.
    /// </summary>
    /// <param name="scenes">Each scene with the number of its built tasks.</param>
    public static Action<PBPlayer> Built(params (string Uid, int Tasks)[] scenes) => player =>
    {
        player.CurrentEpisodeScene = scenes[^1].Uid;
        player.OpenedEpisodeScenes = [.. scenes.Select(static scene => scene.Uid)];
        player.EpisodeScenesProgress = scenes.ToDictionary(static scene => scene.Uid, PBEpisodeSceneProgress? (scene) => new()
        {
            SceneId = scene.Uid,
            CompletedTasks = [.. Enumerable.Range(1, scene.Tasks).Select(number => $"{scene.Uid}_task_{number}")],
        });
    };
}
