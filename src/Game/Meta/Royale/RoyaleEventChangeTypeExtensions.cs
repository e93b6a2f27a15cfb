/*
 * Sorts round changes by animation: both wins animate upwards, a loss animates without going up,
 * TimeIsOut and None stay still.
 */
namespace Tilewind.Meta.Royale;

public static class RoyaleEventChangeTypeExtensions
{
    public static bool ShouldAnimateStatusChange(this RoyaleEventChangeType change) =>
        change == RoyaleEventChangeType.Loss || change.AnimateUp();

    public static bool AnimateUp(this RoyaleEventChangeType change) =>
        change is RoyaleEventChangeType.WinStep or RoyaleEventChangeType.WinRound;
}
