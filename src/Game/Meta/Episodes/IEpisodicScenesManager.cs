using FBConfig;

namespace Tilewind.Meta.Episodes;

/// <summary>The chain of scenes that the player restores, and what the episode screen keeps across screen changes.</summary>
/// <remarks>The name look-ups return text ids, and an empty string for a scene without a row.</remarks>
public interface IEpisodicScenesManager
{
    private static readonly ProcessValue<string?> s_sceneToLoad = new(null, endsWithScene: true);

    /// <summary>The scene that the episode screen shows or is about to show, and whose resources are loaded.</summary>
    static string? SceneToLoad
    {
        get => s_sceneToLoad.Value;
        set => s_sceneToLoad.Value = value;
    }

    /// <summary>True makes the episode screen rebuild the scene's view at its next set-up.</summary>
    bool ShouldReloadScene { get; set; }

    /// <summary>True makes the next intro wait until the screen transition has opened its iris.</summary>
    bool ShouldWaitForOutro { get; set; }

    EpisodicSceneOpenData OpenData { get; set; }

    /// <summary>The scene whose progress the HUD shows. It stays on a finished scene until its completion has played.</summary>
    string? UICurrentSceneUid { get; set; }

    /// <summary>All scenes in the order of the journey.</summary>
    IReadOnlyList<ScenesConfig> OrderedScenes { get; }

    EpisodeScreenMode ScreenMode { get; set; }

    /// <summary>Opens a ready scene and makes it the current one. Any other scene is refused with an error.</summary>
    void OpenScene(string sceneUid);

    /// <summary>Returns the scenes whose dependencies are done, in table order. The next call reuses the list.</summary>
    IReadOnlyList<string> GetReadyToOpenScenes();

    string SceneNameOf(string? sceneUid);

    string CityNameOf(string? sceneUid);

    string CountryNameOf(string? sceneUid);

    string SubTitleOf(string? sceneUid);

    string UniqueInfoOf(string? sceneUid);

    int OrderOf(string? sceneUid);

    string CityTitleNameOf(string? sceneUid);

    /// <summary>Returns what completing the scene pays, as a new dictionary.</summary>
    Dictionary<string, int> RewardOf(string? sceneUid);

    Task<Sprite?> SnapshotOf(string sceneUid);

    Task<Sprite?> IconOf(string sceneUid);

    void MarkVisited(string? sceneUid);

    /// <summary>Loads the table, and opens the next scene if the current one is complete.</summary>
    void Setup();

    /// <summary>Forgets the opened scenes and completed tasks, leaving the player's record alone.</summary>
    void ResetSceneDebug();

    /// <summary>Opens a ready scene without making it the current one.</summary>
    void TryAddOpenedSceneDebug(string sceneUid);

    /// <summary>Returns the current scene and then every scene that is not opened. The next call reuses the list.</summary>
    IReadOnlyList<string> GetListOfRemainingSceneUid();

    /// <summary>For an opened scene, sets <see cref="ShouldReloadScene"/> to whether it is the last one of the journey.</summary>
    void CheckToReloadSceneObject(string sceneUid);
}
