using FBConfig;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;

namespace Tilewind.Meta.Locks;

/// <summary>Decides whether the condition of a lock holds.</summary>
public sealed class LockEvaluationManager(LuaManager luaManager, ILocationManager locationManager)
{
    /// <summary>A predicate that fails keeps its thing locked. An unknown condition type waits for a level.</summary>
    public bool GetUnlockStatus(LockItemConfig lockConfig) => lockConfig.ConditionType switch
    {
        nameof(LockConditionType.Building) => true,
        nameof(LockConditionType.Predicate) => luaManager.CachedEvaluateExpression(LockRows.GetFirstArg(lockConfig)),
        nameof(LockConditionType.Location) or nameof(LockConditionType.POI) => false,
        _ => locationManager.GetLevelStage(LockRows.GetFirstArg(lockConfig)) > 0,
    };
}
