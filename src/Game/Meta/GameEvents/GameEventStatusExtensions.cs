/*
 * Sorts event statuses into yes-or-no rules for launching, loading, refreshing and timing.
 * IsLaunched negates IsReadyToLaunch and ShouldKeepResourceLoaded repeats IsLaunched, so changing
 * the first changes all three.
 */
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents;

public static class GameEventStatusExtensions
{
    public static bool IsReadyToLaunch(this GameEventStatus status) => status is GameEventStatus.Missing or GameEventStatus.None;

    public static bool IsLaunched(this GameEventStatus status) => !status.IsReadyToLaunch();

    public static bool ShouldKeepResourceLoaded(this GameEventStatus status) => status.IsLaunched();

    public static bool ShouldUpdateRemoteData(this GameEventStatus status) =>
        status is GameEventStatus.Active or GameEventStatus.Ended;

    /// <summary>
    /// Lists the exceptions, so a status that isn't named, even Missing or None, runs the timer.
    /// </summary>
    public static bool ShouldRunTimer(this GameEventStatus status) => status is not
        (GameEventStatus.Failed or GameEventStatus.FailureRewardCollected or GameEventStatus.Ended
        or GameEventStatus.EndRewardCollected);
}
