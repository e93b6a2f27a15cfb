/*
 * Records the circumstances in which a save game was applied: the sync flags and the player ids on
 * both sides.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>A save game was applied after the comparison with the server's.</summary>
public sealed class SaveGameAppliedEvent : BaseEvent
{
    /// <summary>
    /// Takes only flags and ids, so it can be built without any progress object.
    /// </summary>
    public SaveGameAppliedEvent(
        bool remotePlayerNotNull,
        bool forceSyncUp,
        bool applyChangesImmediately,
        string? localCurrentUid,
        string? serverUid)
    {
        // The two ids have separate keys, so a change of player can be seen.
        Initialize(EventNames.SaveGameApplied, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.RemotePlayerNotNull] = remotePlayerNotNull,
            [CustomEventParameters.ForceSyncUp] = forceSyncUp,
            [CustomEventParameters.ApplyChangesImmediately] = applyChangesImmediately,
            [CustomEventParameters.LocalUid] = localCurrentUid,
            [CustomEventParameters.ServerUid] = serverUid,
        });
    }
}
