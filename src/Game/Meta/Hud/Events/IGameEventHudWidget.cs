using Tilewind.App.Contexts;

namespace Tilewind.Meta.Hud.Events;

/// <summary>A widget of a timed event below the top bar. A template piece puts it into one of the controller's holders.</summary>
/// <seealso cref="GameEventsHudController"/>
public interface IGameEventHudWidget
{
    void Init(IContext context);

    void Refresh();

    bool ShouldBeShown();

    /// <summary>Tells the sweepstakes widget whether a map's post-level flow is running.</summary>
    void SetFlowInProgress(bool isInProgress)
    {
    }
}
