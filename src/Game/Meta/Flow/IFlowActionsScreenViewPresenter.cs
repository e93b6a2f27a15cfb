using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Flow;

/// <summary>The view of a screen that runs the post-level flow.</summary>
public interface IFlowActionsScreenViewPresenter : IScreensViewPresenter
{
    /// <summary>Seconds for which the flow waits for a tap before it shows the automatic popups.</summary>
    float CTADelay { get; }
}
