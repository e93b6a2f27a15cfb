namespace Tilewind.Meta.Episodes;

/// <summary>Knows the scenes of the story.</summary>
public partial interface IEpisodicScenesManager
{
    EpisodeScreenMode ScreenMode { get; set; }
}
