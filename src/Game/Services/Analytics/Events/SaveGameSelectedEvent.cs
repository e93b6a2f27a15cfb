/*
 * Records which save game won, next to the highest level on each side, so that the choice can be
 * judged later.
 */
using Tilewind.Player;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The local save game or the server's was chosen.</summary>
public sealed class SaveGameSelectedEvent : BaseEvent
{
    /// <summary>
    /// Neither progress object may be null, as MaxLevel is read from both whichever was chosen.
    /// </summary>
    public SaveGameSelectedEvent(
        bool forceSyncUp,
        bool useRemote,
        PlayerProgress remoteProgress,
        PlayerProgress localProgress,
        bool applyChangesImmediately,
        string? localUid,
        string? serverUid)
    {
        // UseRemote is true when the server's save game was taken.
        Initialize(EventNames.SaveGameSelected, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.ForceSyncUp] = forceSyncUp,
            [CustomEventParameters.UseRemote] = useRemote,
            [CustomEventParameters.RemoteMaxLevel] = remoteProgress.MaxLevel,
            [CustomEventParameters.LocalMaxLevel] = localProgress.MaxLevel,
            [CustomEventParameters.ApplyChangesImmediately] = applyChangesImmediately,
            [CustomEventParameters.LocalUid] = localUid,
            [CustomEventParameters.ServerUid] = serverUid,
        });
    }
}
