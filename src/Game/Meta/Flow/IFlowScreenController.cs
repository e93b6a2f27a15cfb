namespace Tilewind.Meta.Flow;

/// <summary>A screen that runs the post-level flow. HUD buttons hand it their taps instead of acting at once.</summary>
public interface IFlowScreenController
{
    bool IsFlowInProgress { get; }

    /// <summary>Runs a tap's action at once, or stores the tap while the flow or a screen transition is in progress.</summary>
    void InterruptFlow(InterruptionData? interruptionData = null);
}
