/*
 * Loops a pointing hand every 1.5 seconds: each frame, two curves turn the time since enabling
 * into a scale and a share of the way.
 */
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>Presses, slides along its way and lets go, again and again. Without a way it taps.</summary>
public sealed class TutorialHand : QzvComponent
{
    private const float LoopSeconds = 1.5f;
    private static readonly Curve s_scale = Curve.Lines((0, 1), (0.15f, 0.86f), (0.65f, 0.86f), (0.8f, 1), (1, 1));
    /// <summary>
    /// The slide lies inside the press: it runs from 0.2 to 0.6, while the scale stays at 0.86 from
    /// 0.15 to 0.65.
    /// </summary>
    private static readonly Curve s_progress = Curve.Lines((0, 0), (0.2f, 0), (0.6f, 1), (0.8f, 1), (1, 0));

    [Authored]
    internal Vector2 _way;

    private double _startTime;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _startTime = FrameTime.Now;
    }

    protected override void OnFrame()
    {
        float phase = (float)((FrameTime.Now - _startTime) / LoopSeconds % 1);
        ((UiRect)Transform).AnchoredPosition = _way * Curve.Smooth.At(s_progress.At(phase));
        Transform.LocalScale = new Vector3(s_scale.At(phase));
    }
}
