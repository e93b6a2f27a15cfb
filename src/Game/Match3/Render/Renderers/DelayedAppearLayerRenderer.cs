using Engine.Motion;
using Tilewind.Core.Routines;

namespace Tilewind.Match3.Render.Renderers;

/// <summary>A layer that stays hidden until it appears, some time after it was asked to.</summary>
public abstract class DelayedAppearLayerRenderer : TileLayerRendererBase
{
    /// <summary>The sound that plays when a hidden layer appears.</summary>
    [Authored]
    internal string _appearSfxUid = "";

    /// <summary>Seconds before the creature appears; below 0 it appears at once.</summary>
    [Authored]
    internal float _appearDelay = 1;

    [Authored]
    internal bool _hideUntilAppear = true;

    private Tween? _playAppearAfterDelayTween;

    protected bool IsPlayedAppear { get; private set; }

    protected bool IsHidden => _hideUntilAppear && !IsPlayedAppear;

    public override void PlayAppear()
    {
        if (_appearDelay < 0)
        {
            PlayAppearAfterDelay(0);
            return;
        }

        ResetPlayAppearAfterDelayTween();
        _playAppearAfterDelayTween = Rx.Invoke(_appearDelay, PlayAppearAfterDelay);
    }

    public virtual void ResetToDefault() => IsPlayedAppear = false;

    /// <summary>Call it whenever the layer is applied: one that has not appeared stays hidden.</summary>
    public virtual void OnRefresh()
    {
        if (IsHidden)
            Hide();
    }

    public virtual void Hide()
    {
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResetPlayAppearAfterDelayTween();
    }

    protected virtual void OnAppearAfterDelayBeforeBaseCall()
    {
    }

    protected virtual void OnAppearAfterDelayAfterBaseCall()
    {
    }

    protected void DoAppear()
    {
        if (IsHidden)
        {
            IsPlayedAppear = true;
            PlaySoundIfShown(_appearSfxUid);
        }

        Show();
    }

    protected void ResetPlayAppearAfterDelayTween()
    {
        _playAppearAfterDelayTween?.Stop();
        _playAppearAfterDelayTween = null;
    }

    private void PlayAppearAfterDelay(long tick)
    {
        if (Destroyed)
            return;

        OnAppearAfterDelayBeforeBaseCall();
        DoAppear();
        OnAppearAfterDelayAfterBaseCall();
    }
}
