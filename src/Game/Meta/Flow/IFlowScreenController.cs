namespace Tilewind.Meta.Flow;

/// <summary>A map that shows step by step what a level has brought.</summary>
public interface IFlowScreenController
{
    bool IsFlowInProgress { get; }

    void InterruptFlow(InterruptionData? interruptionData = null);
}
