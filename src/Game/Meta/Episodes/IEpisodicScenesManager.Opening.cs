namespace Tilewind.Meta.Episodes;

public partial interface IEpisodicScenesManager
{
    EpisodicSceneOpenData OpenData { get; set; }

    /// <summary>The scene that the interface speaks of.</summary>
    string? UICurrentSceneUid { get; set; }
}
