namespace Tilewind.Meta.GameEvents;

/// <summary>Lets the resource manager look up the events that use a resource pack.</summary>
public interface IGameEventProvider
{
    IGameEventWithResources? GetGameEvent(string uid);

    /// <summary>Returns a new list of the events that share a pack.</summary>
    List<IGameEventWithResources> GetGameEventsWithResource(string resourceId);
}
