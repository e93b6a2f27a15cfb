using System.Collections;
using Tilewind.Core.Components;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Transitions;

/// <summary>Covers the screen while another one takes its place.</summary>
public partial class TransitionManager : QzvComponent
{
    private const int FadeOutTimeInMillis = 500;

    /// <summary>False where nothing is there to cover the screen; the screens manager then closes its curtain.</summary>
    public virtual bool IsReady(string uid) => false;

    public virtual void BeginTransition(
        string uid, ScreenType previousScreen, out ScreenFadeOutParams fadeOutParams, bool noTransition) =>
        fadeOutParams = previousScreen == ScreenType.LoadingScreen ? new ScreenFadeOutParams(0, FadeOutTimeInMillis) : default;

    public virtual bool IsShown() => false;

    public virtual bool CanBeEnded() => true;

    /// <summary>Runs until the next screen may be built below the cover.</summary>
    public virtual IEnumerator PreLoadScreen()
    {
        yield break;
    }

    public virtual Task EndTransitionAsync() => Task.CompletedTask;

    public virtual bool CanShowProgressBar() => false;

    public virtual void SetProgressValue(float value)
    {
    }
}
