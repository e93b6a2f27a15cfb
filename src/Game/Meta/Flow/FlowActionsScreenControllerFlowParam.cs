using Tilewind.Ui.Views;

namespace Tilewind.Meta.Flow;

/// <summary>Tells a map how the player came there.</summary>
public sealed class FlowActionsScreenControllerFlowParam(FlowController.FlowType flowType, Action? callback) : BaseScreenParam
{
    public FlowController.FlowType FlowType { get; } = flowType;

    /// <summary>Runs when the map has shown what the last level brought.</summary>
    public Action? Callback { get; private set; } = callback;

    /// <summary>Lets go of the callback.</summary>
    public void Destroy() => Callback = null;
}
