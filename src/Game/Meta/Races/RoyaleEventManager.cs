namespace Tilewind.Meta.Races;

/// <summary>Knows that no royale event is on.</summary>
public sealed class RoyaleEventManager : IRoyaleEventManager
{
    public IReadOnlyList<RoyaleEvent> GetAllEvents() => [];

    public RoyaleEvent? GetHighestPriorityEvent() => null;

    public bool ShouldAutoShow(EventAutoshowCondition condition) => false;

    public bool TryAutoShowEvent(EventAutoshowCondition condition, Action? closeAction) => false;

    public void SuppressStatePenalty(bool suppress)
    {
        // No event could take a penalty.
    }
}
