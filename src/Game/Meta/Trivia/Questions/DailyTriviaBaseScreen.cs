using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>A part of a question modal that fades in and out. It is hidden, shown, or hiding.</summary>
public abstract class DailyTriviaBaseScreen : QzvComponent
{
    protected const double FadeSeconds = 0.2;

    [Authored]
    internal UiGroup _group = null!;

    private bool _isHiding;

    /// <summary>Lets a screen wait for the one that it replaces to fade.</summary>
    protected virtual double ShowDelaySeconds => 0;

    public abstract void Init(IContext context);

    public void Show()
    {
        this.StopTweens();
        SceneObject.SetActive(true);
        _isHiding = false;
        _group.BlocksPointer = true;
        _group.Alpha = 0;
        Fade(to: 1).After(ShowDelaySeconds);
        OnShow();
    }

    public virtual void Hide()
    {
        if (TryFadeOut())
            OnHiding();
    }

    public void ForceHide()
    {
        this.StopTweens();
        if (SceneObject.ActiveSelf)
            HideCompleted();
    }

    /// <summary>Returns false for a screen that is hidden or hiding already.</summary>
    protected bool TryFadeOut()
    {
        if (!SceneObject.ActiveSelf || _isHiding)
            return false;

        this.StopTweens();
        _isHiding = true;
        Fade(to: 0).WhenDone(HideCompleted);
        return true;
    }

    protected virtual void OnShow()
    {
    }

    protected virtual void OnHiding()
    {
    }

    protected virtual void OnHidden()
    {
    }

    private Tween Fade(float to) => Tweens.Value(_group.Alpha, to, FadeSeconds, alpha => _group.Alpha = alpha, this).Unscaled();

    private void HideCompleted()
    {
        SceneObject.SetActive(false);
        OnHidden();
    }
}
