/*
 * Holds the cover for more than 1.75 seconds by noting the time in Begin and comparing against it
 * in CanBeEnded, on unscaled time. Begun at 10, it may end once the clock is past 11.75.
 */
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Stays long enough for its hint to be read.</summary>
public sealed class HintsTransition : DefaultTransition
{
    private const float HintMinimumTime = 1.75f;

    private double _startedTransitionAt;

    public override bool AllowShowingProgressBar => false;

    public override bool AllowShowingTips => false;

    public override bool CanBeEnded => FrameTime.UnscaledNow > _startedTransitionAt + HintMinimumTime;

    public override bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen)
    {
        _startedTransitionAt = FrameTime.UnscaledNow;
        return base.Begin(screen, uid, previousScreen);
    }
}
