namespace Tilewind.Meta.Flow;

/// <summary>Knows along which levels the player goes.</summary>
public sealed class FlowController
{
    public enum FlowType
    {
        /// <summary>The levels of the main map.</summary>
        Level = 0,

        /// <summary>The player came to the map without having played.</summary>
        Manual = 1,

        /// <summary>The levels of an event.</summary>
        Event = 2,
    }

    public FlowType CurrentFlow { get; private set; } = FlowType.Manual;

    public void StartLevelFlow() => CurrentFlow = FlowType.Level;

    public void StartEventFlow() => CurrentFlow = FlowType.Event;

    public void StartManualFlow() => CurrentFlow = FlowType.Manual;
}
