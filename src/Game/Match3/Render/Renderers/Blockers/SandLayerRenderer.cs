/*
 * Animates the share of sand on a tile between 0 and 1. PlaySandAppear and PlayDisappear start
 * routines that raise or lower the share frame by frame through ShowShare, or jump to the end when
 * the object is inactive. The callback of PlayDisappear waits in an AwaitedEnd, so it also runs
 * when the layer is disabled halfway.
 */
using System.Collections;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Renderers.Blockers;

/// <summary>Sand that pours in over a tile and runs off again.</summary>
public sealed class SandLayerRenderer : TileLayerRendererBase
{
    [Authored]
    internal SceneObject? _animatedRoot;

    [Authored]
    internal SetMaterialPropertySlider? _maskController;

    /// <summary>Seconds that the sand takes to appear or to disappear.</summary>
    [Authored]
    internal float _showAnimDuration = 0.9f;

    private readonly AwaitedEnd _hidingEnd = new();
    private Routine? _appearAnim;
    /// <summary>
    /// PlayPreview clears this so that a later OnInstantiated doesn't pour the sand again;
    /// disabling the layer sets it back for the next use.
    /// </summary>
    private bool _autoPlayAppear = true;

    public void OnInstantiated(IFxRenderer fxRenderer)
    {
        if (_autoPlayAppear)
            PlaySandAppear(fxRenderer);
    }

    public void PlaySandAppear(IFxRenderer fxRenderer)
    {
        AudioProxy.PlaySound("SandEnter");
        if (SceneObject.ActiveInHierarchy)
            _appearAnim = StartRoutine(Appear(fxRenderer));
        else
            ShowShare(1);
    }

    public void PlayDisappear(Action? onDone)
    {
        AudioProxy.PlaySound("SandExit");
        if (!SceneObject.ActiveInHierarchy)
        {
            ShowShare(0);
            // With no routine to wait for, the callback runs before this method returns.
            onDone?.Invoke();
            return;
        }

        // Both animations set the amount of sand, so only one may run.
        _appearAnim?.Stop();
        _hidingEnd.Begin(onDone);
        _appearAnim = StartRoutine(Disappear());
    }

    public override void PlayPreview()
    {
        _appearAnim?.Stop();
        _autoPlayAppear = false;
        ShowShare(1);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Disabling cuts the routine off before its last line, so the waiting callback is run from
        // here.
        _hidingEnd.Come();
        _appearAnim?.Stop();
        _appearAnim = null;
        _autoPlayAppear = true;
    }

    private IEnumerator Appear(IFxRenderer fxRenderer)
    {
        // A duration of 0 or less skips the loop, which also avoids dividing by zero, and shows
        // all the sand at once.
        for (float time = 0; time <= _showAnimDuration && _showAnimDuration > 0; time += FrameTime.Delta)
        {
            // At time 0 the share would be 0, and ShowShare would switch the sand off; the small
            // minimum keeps it on. With 0.9 seconds, time 0.45 gives 0.5.
            ShowShare(MathF.Max(time / _showAnimDuration, 1e-3f));
            yield return null;
        }

        ShowShare(1);
        fxRenderer.PlayHapticFeedback(ImpactPreset.LightImpact, allowMultiple: false);
    }

    private IEnumerator Disappear()
    {
        for (float time = 0; time <= _showAnimDuration && _showAnimDuration > 0; time += FrameTime.Delta)
        {
            // The minimum keeps the sand on until the loop is over; only the 0 after it switches
            // the object off.
            ShowShare(MathF.Max(1 - (time / _showAnimDuration), 1e-3f));
            yield return null;
        }

        ShowShare(0);
        _hidingEnd.Come();
    }

    private void ShowShare(float share)
    {
        _animatedRoot?.SetActive(share > 0);
        if (_maskController is null)
            return;

        _maskController.SliderValue = share;
        _maskController.ApplyMatProperty();
    }
}
