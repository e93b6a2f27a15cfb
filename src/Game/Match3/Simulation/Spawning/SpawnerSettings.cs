using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>Configures the tiles of the spawners that refer to these settings.</summary>
public sealed class SpawnerSettings
{
    public int Uid { get; set; }

    public string Name { get; set; } = "";

    public TileSpawnSettings[] TilesSettings { get; set; } = [];

    /// <summary>Tiles that come first, in this order.</summary>
    public List<PreSpawnedTile>? FixedTilesToPreSpawn { get; set; }

    /// <summary>The settings of a spawner, or the first ones when it names none that exist.</summary>
    public static SpawnerSettings? FindSpawnerByUid(SpawnerSettings[]? settings, int uid) =>
        settings is null ? null : Array.Find(settings, spawner => spawner.Uid == uid) ?? settings.FirstOrDefault();

    public bool IsSpawningAnyTileRelatedToGoal(GoalType goal) => FindTileSpawnSettingRelatedToGoal(goal) is not null
        || (goal == GoalType.DropItems
            && FixedTilesToPreSpawn is not null
            && FixedTilesToPreSpawn.Exists(static tile => tile.Speciality == TileSpeciality.DropItem));

    public TileSpawnSettings? FindTileSpawnSettingRelatedToGoal(GoalType goal) =>
        Array.Find(TilesSettings, settings => settings.IsSpawnedTileRelatedToGoal(goal));
}
