/*
 * Shows the state of one step by setting the alpha of layered graphics and by triggering two
 * animators, one for the plate and one for the pointer. Init stores the durations and must come
 * before the animated calls. After that the panel either sets a state at once or tweens to it.
 * SetGraphicsState is the common base of these changes, and _activated remembers whether the step
 * has been reached, which decides how selection, loss and enabling look.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Royale.Round.Steps;

/// <summary>One step of the column: ahead, reached, selected or lost. It shows which by fading layers of graphics.</summary>
public sealed class StepRectangleView : QzvComponent
{
    /// <summary>
    /// These names are also the clip names in StepColumnLook; both sides use the constants, so they
    /// stay matched.
    /// </summary>
    internal const string IdleState = "Idle";
    internal const string ActivatedState = "Activated";
    internal const string ActivateTrigger = "Activate";
    internal const string SelectTrigger = "Select";
    internal const string DeselectTrigger = "Deselect";
    internal const string SelectGrayScaleTrigger = "Select_GrayScale";

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal Animator _selectionAnimator = null!;

    [Authored]
    internal UiGraphic[] _selectedStateGraphics = [];

    [Authored]
    internal UiGraphic[] _deselectedStateGraphics = [];

    [Authored]
    internal UiGraphic[] _highlightedStateGraphics = [];

    [Authored]
    internal UiGraphic[] _neutralGraphics = [];

    /// <summary>Shown on the step at which the round was lost.</summary>
    [Authored]
    internal UiGraphic[] _lossStateGraphics = [];

    [Authored]
    internal UiGraphic[] _greyScaleStateGraphics = [];

    private float _selectionTweenDuration;
    private float _lossStateDuration;
    private bool _activated;
    private Tween? _activationTweener;
    /// <summary>
    /// Shared by selection and by the fade to zero, so that starting one stops the other.
    /// </summary>
    private Tween? _tweener;
    private Tween? _lossTweener;

    public void Init(float selectionSeconds, float lossSeconds)
    {
        _selectionTweenDuration = selectionSeconds;
        _lossStateDuration = lossSeconds;
        ResetToDefault();
    }

    /// <summary>
    /// Stops the tweens first, since a running one would write its alpha over the reset. The
    /// pointer is switched off on its own, because SetSelectedInstantly(false) does not touch it.
    /// </summary>
    public void ResetToDefault()
    {
        this.StopTweens();
        SetSelectedVfxState(false);
        SetSelectedInstantly(false);
        SetDeactivatedInstantly();
    }

    public void SetDeactivatedInstantly()
    {
        _activated = false;
        _animator.Play(IdleState);
    }

    public void SetDefaultAlphaForNeutral() => SetAlpha(_neutralGraphics, 1);

    /// <summary>Fades the selected, deselected and neutral graphics out, all from the alpha of the first of them.</summary>
    public void TweenAlphaToZero(float seconds)
    {
        UiGraphic[] graphics = [.. _selectedStateGraphics, .. _deselectedStateGraphics, .. _neutralGraphics];
        _tweener?.Stop();
        SetSelectedVfxState(false);
        // With no graphics at all the start value is 0 and there is nothing to set.
        _tweener = Tweens.Value(graphics.FirstOrDefault()?.Alpha ?? 0, 0, seconds, alpha => SetAlpha(graphics, alpha), this);
    }

    /// <summary>
    /// Selecting also shows the pointer, whereas deselecting leaves the pointer as it is. Loss and
    /// grey layers are cleared in both cases.
    /// </summary>
    public void SetSelectedInstantly(bool isSelected)
    {
        _tweener?.Stop();
        SetGraphicsState(isSelected ? 1 : 0, isSelected ? 0 : 1);
        SetHighlighted(isSelected);
        if (isSelected)
            SetSelectedVfxState(true);
    }

    /// <summary>
    /// Shows the step as reached, without the pop and without the pointer.
    /// </summary>
    public void SetActivated()
    {
        _activated = true;
        _animator.Play(ActivatedState);
        SetGraphicsState(1, 0);
        SetHighlighted(true);
    }

    /// <summary>Marks the step as reached, after the time that a selection takes.</summary>
    public void Activate()
    {
        // A repeated call restarts the wait, so the pop plays once, after the last call.
        _activationTweener?.Stop();
        _activationTweener = Tweens.Delay(_selectionTweenDuration, OnDue, this);

        void OnDue()
        {
            _activated = true;
            _animator.SetTrigger(ActivateTrigger);
            SetHighlighted(true);
        }
    }

    public void TweenSelected(bool isSelected)
    {
        _tweener?.Stop();
        // The pointer changes only when the tween is done. For a deselection the tween is no more
        // than a wait: Show leaves the graphics alone.
        _tweener = Tweens.Value(0, 1, _selectionTweenDuration, Show, this).WithEase(Ease.InOutQuad).WhenDone(() =>
        {
            if (_activated)
                SetHighlighted(true);

            SetSelectedVfxState(isSelected);
        });

        void Show(float share)
        {
            // Crossfades the two layers: at a share of 0.25 the selected one has alpha 0.25 and
            // the deselected one 0.75.
            if (isSelected)
                SetGraphicsState(share, 1 - share);
        }
    }

    public void SetSelectedVfxState(bool isSelected) =>
        _selectionAnimator.SetTrigger(isSelected ? SelectTrigger : DeselectTrigger);

    /// <param name="highlight">True for the step at which the round was lost.</param>
    public void SetLossState(bool highlight)
    {
        _lossTweener?.Stop();
        if (highlight)
            _selectionAnimator.SetTrigger(SelectGrayScaleTrigger);

        _lossTweener = Tweens.Value(0, 1, _lossStateDuration, Show, this).WithEase(Ease.InOutQuad);

        void Show(float share)
        {
            // A reached step fades out its selected and highlighted layers; one that was not
            // reached keeps its look beneath the grey. Halfway, all of the fading layers stand at
            // 0.5.
            if (_activated)
            {
                SetGraphicsState(1 - share, 0);
                SetAlpha(_highlightedStateGraphics, 1 - share);
            }

            // This and the grey layer must be set last, because SetGraphicsState above sets both
            // to 0.
            if (highlight)
                SetAlpha(_lossStateGraphics, share);

            SetAlpha(_greyScaleStateGraphics, share);
        }
    }

    /// <summary>
    /// Also used by StepRectanglesPanel, to fade the fills of its bars.
    /// </summary>
    internal static void SetAlpha(UiGraphic[] graphics, float alpha)
    {
        foreach (UiGraphic graphic in graphics)
            graphic.Alpha = alpha;
    }

    /// <summary>
    /// Picks the plate's clip again from _activated whenever the component is enabled.
    /// </summary>
    protected override void OnEnabled() => _animator.Play(_activated ? ActivatedState : IdleState);

    private void SetHighlighted(bool isHighlighted) => SetAlpha(_highlightedStateGraphics, isHighlighted ? 1 : 0);

    /// <summary>
    /// Sets every layer but the highlighted one, which callers handle themselves. Neutral graphics
    /// return to full alpha, which also undoes TweenAlphaToZero.
    /// </summary>
    private void SetGraphicsState(float selectedAlpha, float deselectedAlpha)
    {
        SetAlpha(_selectedStateGraphics, selectedAlpha);
        SetAlpha(_deselectedStateGraphics, deselectedAlpha);
        SetDefaultAlphaForNeutral();
        SetAlpha(_lossStateGraphics, 0);
        SetAlpha(_greyScaleStateGraphics, 0);
    }
}
