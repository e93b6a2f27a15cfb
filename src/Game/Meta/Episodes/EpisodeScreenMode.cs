namespace Tilewind.Meta.Episodes;

/// <summary>What the player does on the episode screen.</summary>
public enum EpisodeScreenMode
{
    Default = 0,
    Construction = 1,
    Replay = 2,
    AutoTask = 3,
    SceneCompletion = 4,
    Intro = 5,
}
