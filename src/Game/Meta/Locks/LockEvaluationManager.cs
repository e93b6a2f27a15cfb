using FBConfig;
using Tilewind.Player;

namespace Tilewind.Meta.Locks;

/// <summary>Decides whether the condition of a lock holds.</summary>
public sealed class LockEvaluationManager(ILocationManager locationManager)
{
    /// <summary>A condition that nobody can work out keeps its thing locked.</summary>
    public bool GetUnlockStatus(LockItemConfig lockConfig) => lockConfig.ConditionType switch
    {
        nameof(LockConditionType.Building) => true,
        nameof(LockConditionType.Predicate) or nameof(LockConditionType.Location) or nameof(LockConditionType.POI) => false,
        _ => locationManager.GetLevelStage(LockRows.GetFirstArg(lockConfig)) > 0,
    };
}
