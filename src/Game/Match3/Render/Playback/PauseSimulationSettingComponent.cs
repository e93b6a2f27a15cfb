namespace Tilewind.Match3.Render.Playback;

/// <summary>Put on an effect to tell the playback how long to wait for it.</summary>
public sealed class PauseSimulationSettingComponent : Component
{
    /// <summary>Seconds for which the playback waits.</summary>
    [field: Authored]
    public float PauseDuration { get; set; }
}
