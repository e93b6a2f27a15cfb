namespace Tilewind.Meta.Episodes;

/// <summary>Knows the scenes of the story.</summary>
public interface IEpisodicScenesManager
{
    private static readonly ProcessValue<string?> s_sceneToLoad = new(null);

    EpisodeScreenMode ScreenMode { get; set; }

    EpisodicSceneOpenData OpenData { get; set; }

    /// <summary>The scene that the interface speaks of.</summary>
    string? UICurrentSceneUid { get; set; }

    /// <summary>The id of the scene that the episode screen shows or is about to show.</summary>
    static string? SceneToLoad
    {
        get => s_sceneToLoad.Value;
        set => s_sceneToLoad.Value = value;
    }
}
