namespace Tilewind.Match3.Render.Playback;

/// <summary>A component on an effect that sets how long the playback waits for it.</summary>
public sealed class PauseSimulationSettingComponent : Component
{
    /// <summary>Seconds for which the playback waits.</summary>
    [field: Authored]
    public float PauseDuration { get; set; }
}
