namespace Tilewind.Meta.Races;

/// <summary>Runs the royale events.</summary>
public interface IRoyaleEventManager
{
    IReadOnlyList<RoyaleEvent> GetAllEvents();

    RoyaleEvent? GetHighestPriorityEvent();

    bool ShouldAutoShow(EventAutoshowCondition condition);

    /// <summary>False when there is nothing to show; the action runs only when what was shown closes.</summary>
    bool TryAutoShowEvent(EventAutoshowCondition condition, Action? closeAction);

    /// <summary>Whether a missing step counts as lost; not while a level is played.</summary>
    void SuppressStatePenalty(bool suppress);
}
