namespace Tilewind.Services.Analytics.Events;

/// <summary>The player came to the game through a shared replay.</summary>
public sealed class ReplayInstall : BaseEvent
{
    public ReplayInstall(string? levelUid, string? senderUid)
    {
        Initialize(EventNames.ReplayInstall, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.LevelUid] = levelUid,
            [CustomEventParameters.SenderUid] = senderUid,
        });
    }
}
