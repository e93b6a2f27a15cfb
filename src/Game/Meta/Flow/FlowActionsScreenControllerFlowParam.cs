using Tilewind.Ui.Views;

namespace Tilewind.Meta.Flow;

/// <summary>The parameter with which a map screen is shown: the kind of flow, and an optional callback.</summary>
public sealed class FlowActionsScreenControllerFlowParam(FlowController.FlowType flowType, Action? callback) : BaseScreenParam
{
    public FlowController.FlowType FlowType { get; } = flowType;

    /// <summary>Runs after the effect steps, unless a tutorial or a deep link ends the flow first. It ends the flow.</summary>
    public Action? Callback { get; private set; } = callback;

    public void Destroy() => Callback = null;
}
