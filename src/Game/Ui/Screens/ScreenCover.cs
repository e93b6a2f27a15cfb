/*
 * Hides a change while the next screen loads. ScreenLoading calls Show when it finds something
 * still loading and Skip when there is nothing to wait for; ScreenChange calls WaitForUncovering
 * near the end. IsUsed keeps the loader from showing a second cover, and _isCurtainShown remembers
 * that the curtain stood in for the transition and must be hidden again.
 */
using System.Collections;
using Tilewind.Core.Culling;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>
/// Covers a change of the screen with a transition, or with the curtain if the transition is not loaded yet. A change that has
/// nothing to load needs no cover.
/// </summary>
internal sealed class ScreenCover(ScreenChange change)
{
    /// <summary>No cover is worth more waiting than this.</summary>
    public const double LongestWaitSeconds = 10;

    private readonly TransitionManager _transitions = change.Screens._transitionManager;
    private bool _isCurtainShown;

    public bool IsUsed { get; private set; }

    public IEnumerator Show()
    {
        // Set before any waiting, so it is true even when neither a transition nor a curtain was
        // there to show.
        IsUsed = true;
        string uid = change.Target.ToString();
        ScreenChange.UpdateFunnel("Check Transition isReady");
        bool isReady = _transitions.IsReady(uid);
        ScreenChange.UpdateFunnel($"ShowScreenRoutineStartTransition {isReady}");
        if (isReady)
        {
            BeginTransition(noTransition: false);
            change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensTransitionRoutinesIsShown);
            yield return ScreenChange.WaitAtMost(LongestWaitSeconds, _transitions.IsShown);
        }
        else if (change.Screens.Curtain.OrNull() is { } curtain)
        {
            _isCurtainShown = true;
            curtain.Show(immediately: false);
            change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensTransitionRoutinesIsVisible);
            yield return ScreenChange.WaitAtMost(LongestWaitSeconds, curtain.IsVisible);
        }

        CullingManager.Start();
    }

    public void Skip()
    {
        BeginTransition(noTransition: true);
        change.Screens.RaiseChangingStarted(change.Screens.GetCurrentController());
    }

    public IEnumerator WaitForUncovering()
    {
        bool isReady = _transitions.IsReady(change.Target.ToString());
        ScreenChange.UpdateFunnel($"ShowScreenRoutinePostFinish {isReady}");
        // The curtain, if there is one, is told to hide and the change goes on without waiting for
        // it. Only a ready transition is waited for below.
        if (_isCurtainShown || !isReady)
        {
            _isCurtainShown = false;
            change.Screens.Curtain.OrNull()?.Hide(immediately: false);
            yield break;
        }

        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreensPostFinishWait);
        // The wait is over at once when the previous screen is the loading screen, even if the
        // transition is still shown.
        yield return ScreenChange.WaitAtMost(
            LongestWaitSeconds,
            () => !_transitions.IsShown() || change.Screens.GetPreviousScreenType() == ScreenType.LoadingScreen);
    }

    private void BeginTransition(bool noTransition)
    {
        _transitions.BeginTransition(
            change.Target.ToString(), change.Screens.Builder.PreviousScreenType, out ScreenFadeOutParams fadeOut, noTransition);
        // ScreenDisposal reads these values when it hides the left screen, so the transition has
        // to begin before that.
        change.Screens.Disposal.FadeOut = fadeOut;
    }
}
