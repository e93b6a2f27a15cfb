/*
 * Applies the purchase by setting a flag on the lives manager, then tops up the wallet through
 * AddLife.
 */
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Lives;

/// <summary>Raises the maximum of lives for good, and fills them up.</summary>
public sealed class LivesLuaBindings(ILivesManager livesManager) : ILivesLuaBindings
{
    private readonly ILivesManager _livesManager = livesManager;

    public void applyHeartWell(int newMaxLives) => applyHeartWell();

    public void applyHeartWell()
    {
        // Set before counting, because MaxLives includes the extra lives only then. With 3 of 5
        // lives and 2 extra, 4 are missing.
        _livesManager.HeartWellApplied = true;
        int missing = _livesManager.MaxLives - _livesManager.NumberOfLives;
        if (missing > 0)
            _livesManager.AddLife(new LivesData { Count = missing, OverridenTransactionTag = TransactionTag.IAP });
    }

    public bool alreadyAppliedHeartWell() => _livesManager.HeartWellApplied;

    public bool notAppliedHeartWell() => !alreadyAppliedHeartWell();
}
