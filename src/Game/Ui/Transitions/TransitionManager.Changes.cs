/*
 * Runs a change of screen from cover to uncover. BeginTransition picks the transition,
 * PreLoadScreen holds the caller until the screen below may be built, and EndTransitionAsync waits
 * for leave to end and takes the cover away. _currentTransition is the shared state: the queries
 * in between ask it, and with null they fall back to the curtain or to true.
 */
using System.Collections;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Transitions;

public partial class TransitionManager
{
    private const int PreFadeOutPauseInMillis = 0;
    private const int FadeOutTimeInMillis = 500;
    private const string Outro = "Outro";

    /// <summary>A cover that never says it may go must not stay for ever.</summary>
    private const double LongestEndWait = 15;

    /// <summary>Null also while the curtain stands in.</summary>
    private ITransition? _currentTransition;

    /// <summary>
    /// Empty means no override; BeginTransition uses it up.
    /// </summary>
    private string _overridenTransitionScreenUid = "";

    public virtual bool IsReady(string uid) =>
        _isReady || (_implementationsByKey.TryGetValue(uid, out ITransition? transition) && transition.IsLoaded());

    /// <summary>The next change is covered as if it led to this screen.</summary>
    public void OverrideNextTransitionScreen(string overridenTransitionScreenUid) =>
        _overridenTransitionScreenUid = overridenTransitionScreenUid;

    public virtual void BeginTransition(
        string uid, ScreenType previousScreen, out ScreenFadeOutParams fadeOutParams, bool noTransition)
    {
        _loadingStartTime = FrameTime.UnscaledNow;
        fadeOutParams = default;
        if (_overridenTransitionScreenUid.Length > 0)
        {
            uid = _overridenTransitionScreenUid;
            _overridenTransitionScreenUid = "";
        }

        // Coming from the loading screen wins over noTransition, and is the one case that hands
        // out fade parameters: no pause, then 500 ms.
        if (previousScreen == ScreenType.LoadingScreen)
        {
            fadeOutParams = new ScreenFadeOutParams(PreFadeOutPauseInMillis, FadeOutTimeInMillis);
            Begin(_noTransition, uid, previousScreen);
        }
        else if (noTransition)
        {
            _currentTransition = _noTransition;
        }
        else
        {
            Begin(_implementationsByKey.GetValueOrDefault(uid), uid, previousScreen);
        }

        // Must follow the choice above, since it reads AllowShowingTips from the current
        // transition.
        StartProgress();
    }

    public virtual bool IsShown() => _currentTransition?.IsShown() ?? _curtain.OrNull()?.IsVisible() == true;

    /// <summary>Runs until the next screen may be built below the cover.</summary>
    public virtual IEnumerator PreLoadScreen()
    {
        _currentTransition?.PreLoadScreen();
        while (!ReadyToLoadScreen())
            yield return null;
    }

    public bool ReadyToLoadScreen() => _currentTransition?.ReadyToLoadScreen ?? true;

    public virtual bool CanBeEnded() => _currentTransition?.CanBeEnded ?? true;

    public virtual async Task EndTransitionAsync()
    {
        double latest = FrameTime.UnscaledNow + LongestEndWait;
        while (!CanBeEnded() && FrameTime.UnscaledNow < latest)
            await Frames.Next(LifeToken);

        // Taken out before End, so that no transition is left as current even if End throws; the
        // finally block still clears the bar and tips.
        ITransition? ended = _currentTransition;
        _currentTransition = null;
        try
        {
            ended?.End();
        }
        finally
        {
            // Without a transition the curtain was the cover, so it is the curtain that opens.
            if (ended is null)
                _curtain.OrNull()?.Hide(immediately: false);

            ended?.Destroy();
            _loadingBarAnimator.OrNull()?.SetTrigger(Outro);
            StopProgress();
        }
    }

    private void Begin(ITransition? transition, string uid, ScreenType previousScreen)
    {
        _currentTransition = transition;
        if (transition?.Begin(this, uid, previousScreen) == true)
            return;

        // Reached when there is no transition for the screen or its Begin returned false.
        transition?.Destroy();
        _currentTransition = null;
        _curtain.OrNull()?.Show(immediately: false);
    }
}
