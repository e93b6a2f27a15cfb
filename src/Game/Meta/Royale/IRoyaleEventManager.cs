using Tilewind.Meta.Races;

namespace Tilewind.Meta.Royale;

/// <summary>Runs the royale events.</summary>
public interface IRoyaleEventManager
{
    /// <summary>The events whose modal has opened by itself since the map's flow was last interrupted.</summary>
    IReadOnlySet<RoyaleEvent> LastShownEvents { get; }

    IReadOnlyList<RoyaleEvent> GetAllEvents();

    /// <summary>Returns the event with the most steps among those that are launched and have their art.</summary>
    RoyaleEvent? GetHighestPriorityEvent();

    /// <summary>Returns null unless the event is launched and has its art.</summary>
    RoyaleEvent? GetRoyaleEvent(string? uid);

    /// <summary>Returns the event that has replaced the given one in a rebuild, or else the given one.</summary>
    RoyaleEvent GetCurrent(RoyaleEvent royaleEvent);

    /// <summary>Opens the main modal of a joined event, or else its intro.</summary>
    /// <returns>False while offline in a round that is not won.</returns>
    bool ShowRoyaleEvent(RoyaleEvent royaleEvent, bool processFirst);

    /// <summary>Pays and presents the share of the round that has just been won.</summary>
    void ClaimRewardFor(RoyaleEvent royaleEvent);

    bool ShouldAutoShow(EventAutoshowCondition condition);

    /// <summary>Asks the map to offer the next level. Does nothing on other screens.</summary>
    void EnterLevelFlow();

    /// <param name="closeAction">Runs when the main modal closes, at once for an intro, and never if nothing shows.</param>
    bool TryAutoShowEvent(EventAutoshowCondition condition, Action? closeAction);

    void ProcessEventStates();

    /// <summary>While true, events that are rebuilt keep the step that a running level has parked.</summary>
    void SuppressStatePenalty(bool suppress);
}
