using FBConfig;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;

namespace Tilewind.Meta.Locks;

/// <summary>Decides whether the condition of a lock holds.</summary>
public sealed class LockEvaluationManager(LuaManager luaManager, ILocationManager locationManager)
{
    /// <summary>
    /// Returns whether the condition holds. A building's always does, and a location's or a point of interest's never. A
    /// predicate that throws keeps the item locked, and an unknown type counts as a level condition.
    /// </summary>
    public bool GetUnlockStatus(LockItemConfig lockConfig) => lockConfig.ConditionType switch
    {
        nameof(LockConditionType.Building) => true,
        nameof(LockConditionType.Predicate) => luaManager.CachedEvaluateExpression(LockRows.GetFirstArg(lockConfig)),
        nameof(LockConditionType.Location) or nameof(LockConditionType.POI) => false,
        _ => locationManager.GetLevelStage(LockRows.GetFirstArg(lockConfig)) > 0,
    };
}
