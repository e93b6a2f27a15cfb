namespace Tilewind.Meta.Episodes;

/// <summary>The mode of the episode screen, which is kept across screen changes.</summary>
public enum EpisodeScreenMode
{
    Default = 0,
    Construction = 1,
    Replay = 2,
    AutoTask = 3,
    SceneCompletion = 4,
    Intro = 5,
}
