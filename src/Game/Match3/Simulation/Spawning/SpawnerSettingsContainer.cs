namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>All spawners that the cells of any level may name.</summary>
public sealed class SpawnerSettingsContainer
{
    public List<SpawnerSettings> Spawners { get; set; } = [];

    /// <summary>Gives every spawner a list of first tiles, if only an empty one.</summary>
    public void OnEnabled()
    {
        foreach (SpawnerSettings spawner in Spawners)
            spawner.FixedTilesToPreSpawn ??= [];
    }

    public SpawnerSettings? FindItemByUid(int uid) => Spawners.Find(spawner => spawner.Uid == uid);
}
