namespace Tilewind.Meta.Episodes;

public partial interface IEpisodicScenesManager
{
    private static readonly ProcessValue<string?> s_sceneToLoad = new(null);

    /// <summary>The id of the scene that the episode screen shows or is about to show.</summary>
    static string? SceneToLoad
    {
        get => s_sceneToLoad.Value;
        set => s_sceneToLoad.Value = value;
    }
}
