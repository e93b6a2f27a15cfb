/*
 * Holds the flow back until the HUD is visible and has loaded its elements, with a deadline and a
 * blocking tutorial as the other ways out.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials;

namespace Tilewind.Meta.Flow;

/// <summary>Waits up to five seconds for the HUD and its side buttons. A tutorial that blocks popups ends the wait.</summary>
public sealed class WaitForHudShownFlowAction(IContext context) : FlowAction
{
    private const double TimeoutSeconds = 5;

    /// <summary>
    /// May be null; the wait then depends on the HUD and the deadline alone.
    /// </summary>
    private readonly ITutorialPlaybackController? _tutorialPlaybackController =
        context.Resolve<ITutorialPlaybackController?>(allowNull: true);

    private readonly GenericHudManager _genericHudManager = context.Resolve<GenericHudManager>();
    private double _timeoutTime;

    private bool IsHudShown =>
        _tutorialPlaybackController?.IsTutorialShouldBlockNonImmediatePopupsDisplay == true
        || FrameTime.UnscaledNow >= _timeoutTime
        || (_genericHudManager.IsHudVisible && !_genericHudManager.IsLoadingElements);

    public override IEnumerator Execute(Action? breakCallback)
    {
        // Must be set before IsHudShown is read. Started at 12.0, the wait ends by 17.0 in
        // unscaled time.
        _timeoutTime = FrameTime.UnscaledNow + TimeoutSeconds;
        if (!IsHudShown)
            yield return Wait.Until(() => IsHudShown);
    }
}
