namespace Tilewind.Meta.GameEvents;

/// <summary>The owner of some events, as their resource packs see it.</summary>
public interface IGameEventProvider
{
    IGameEventWithResources? GetGameEvent(string uid);

    /// <summary>Returns a new list of the events that share a pack.</summary>
    List<IGameEventWithResources> GetGameEventsWithResource(string resourceId);
}
