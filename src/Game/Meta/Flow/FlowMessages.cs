using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Sends the level requests that the map screens handle.</summary>
public static class FlowMessages
{
    /// <summary>Asks the map for the next level of the main progression.</summary>
    /// <param name="dispatcher">Carries the request.</param>
    /// <param name="fromLevelButton">True for a tap on the level button.</param>
    /// <param name="playHaptic">Whether the start-level modal opens with a haptic tick.</param>
    public static void RequestLevelFlow(this IEventDispatcher dispatcher, bool fromLevelButton, bool playHaptic)
    {
        LevelFlowRequestedEvent request = dispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(fromLevelButton, playHaptic);
        dispatcher.TriggerEvent(request);
    }
}
