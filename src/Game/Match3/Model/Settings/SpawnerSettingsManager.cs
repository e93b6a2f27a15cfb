using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Model.Settings;

/// <summary>Holds the spawner settings that all levels share.</summary>
public sealed class SpawnerSettingsManager
{
    public SpawnerSettings[]? SpawnerSettings { get; set; }

    public void SetGlobalSpawners(SpawnerSettingsContainer container)
    {
        container.OnEnabled();
        SpawnerSettings = [.. container.Spawners];
    }
}
