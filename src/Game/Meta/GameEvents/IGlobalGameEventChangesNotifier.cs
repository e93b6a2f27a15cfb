namespace Tilewind.Meta.GameEvents;

/// <summary>Receives the changes that a timed event reports to its manager.</summary>
public interface IGlobalGameEventChangesNotifier
{
    void OnAccomplishClaim(GameEventBase gameEvent);

    /// <summary>Called after the event's saved state was deleted.</summary>
    void OnRelease(GameEventBase gameEvent);

    void OnLaunch(GameEventBase gameEvent);
}
