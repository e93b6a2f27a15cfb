using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Stays long enough for its hint to be read.</summary>
public sealed class HintsTransition : DefaultTransition
{
    private const float HINT_MINIMUM_TIME = 1.75f;

    private double _startedTransitionAt;

    public override bool AllowShowingProgressBar => false;

    public override bool AllowShowingTips => false;

    public override bool CanBeEnded => FrameTime.UnscaledNow > _startedTransitionAt + HINT_MINIMUM_TIME;

    public override bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen)
    {
        _startedTransitionAt = FrameTime.UnscaledNow;
        return base.Begin(screen, uid, previousScreen);
    }
}
