namespace Tilewind.Match3.Simulation.Settling;

/// <summary>Lets tiles fall and slide, one cell a sub-turn.</summary>
public sealed partial class SettleTilesSystem
{
    private readonly HashSet<int> _freezeLocks = [];

    /// <summary>Holds all tiles still until the lock is removed.</summary>
    public void AddFreezeLock(int lockId) => _freezeLocks.Add(lockId);

    public void RemoveFreezeLock(int lockId) => _freezeLocks.Remove(lockId);
}
