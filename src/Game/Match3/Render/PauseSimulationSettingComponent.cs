namespace Tilewind.Match3.Render;

/// <summary>On an effect: for how long the playback waits for it.</summary>
public sealed class PauseSimulationSettingComponent : Component
{
    /// <summary>In seconds.</summary>
    [field: Authored]
    public float PauseDuration { get; set; }
}
