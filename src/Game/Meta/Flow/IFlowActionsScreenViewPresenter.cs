using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Flow;

/// <summary>The view of a map.</summary>
public interface IFlowActionsScreenViewPresenter : IScreensViewPresenter
{
    /// <summary>How long the map waits for a tap before it goes on by itself, in seconds.</summary>
    float CTADelay { get; }
}
