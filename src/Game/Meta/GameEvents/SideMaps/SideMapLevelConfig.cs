/*
 * Identifies one level of a side map by its uid, compared by value.
 */
namespace Tilewind.Meta.GameEvents.SideMaps;

public readonly record struct SideMapLevelConfig(string LevelUid);
