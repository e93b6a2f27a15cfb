namespace Tilewind.Meta.Flow;

/// <summary>Holds the kind of flow that decides which level a map screen opens next. It outlives the screens.</summary>
public sealed class FlowController
{
    public enum FlowType
    {
        /// <summary>The next level of the main map opens.</summary>
        Level = 0,

        /// <summary>No level opens by itself.</summary>
        Manual = 1,

        /// <summary>An event asked for the next level of the main map. If all are won, nothing opens.</summary>
        Event = 2,
    }

    public FlowType CurrentFlow { get; private set; } = FlowType.Manual;

    public void StartLevelFlow() => CurrentFlow = FlowType.Level;

    public void StartEventFlow() => CurrentFlow = FlowType.Event;

    public void StartManualFlow() => CurrentFlow = FlowType.Manual;
}
