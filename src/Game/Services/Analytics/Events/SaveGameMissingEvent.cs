/*
 * Describes a save game comparison in which a side was missing, with the flags, ids and highest
 * level of each side.
 */
using Tilewind.Player;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The local save game or the server's was missing when the two were compared.</summary>
public sealed class SaveGameMissingEvent : BaseEvent
{
    /// <summary>
    /// Both progress objects must be non-null, even for a side that was not found, because MaxLevel
    /// is read from each.
    /// </summary>
    public SaveGameMissingEvent(
        bool remoteProgressSelected,
        bool forceSyncUp,
        bool gotLocal,
        bool gotRemote,
        PlayerProgress remoteProgress,
        PlayerProgress localProgress,
        bool applyChangesImmediately,
        string? localUid,
        string? serverUid)
    {
        // The levels are read now, during construction. The gotLocal and gotRemote flags tell
        // whether a level belongs to a save game that was really found.
        Initialize(EventNames.SaveGameMissing, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.RemoteProgressSelected] = remoteProgressSelected,
            [CustomEventParameters.ForceSyncUp] = forceSyncUp,
            [CustomEventParameters.GotLocal] = gotLocal,
            [CustomEventParameters.GotRemote] = gotRemote,
            [CustomEventParameters.RemoteMaxLevel] = remoteProgress.MaxLevel,
            [CustomEventParameters.LocalMaxLevel] = localProgress.MaxLevel,
            [CustomEventParameters.ApplyChangesImmediately] = applyChangesImmediately,
            [CustomEventParameters.LocalUid] = localUid,
            [CustomEventParameters.ServerUid] = serverUid,
        });
    }
}
