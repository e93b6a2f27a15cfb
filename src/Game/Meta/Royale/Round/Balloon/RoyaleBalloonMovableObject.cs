/*
 * Places a background layer between two authored heights, at once or with a tween. Either way the
 * running tween is stopped first, so that two motions never compete for the position.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>One layer of the background, which sinks by a seventh of its way with each step.</summary>
public sealed class RoyaleBalloonMovableObject : QzvComponent
{
    [Authored]
    internal float _startPosY;

    [Authored]
    internal float _endPosY;

    [Authored]
    internal Curve _curve = Curve.Smooth;

    private Tween? _tweener;

    private UiRect Rect => (UiRect)Transform;

    public void SetToStep(int step)
    {
        _tweener?.Stop();
        Rect.AnchoredPosition = PositionAt(step);
    }

    public void MoveToStep(int step, float seconds)
    {
        _tweener?.Stop();
        _tweener = Rect.AnchoredMoveTo(PositionAt(step), seconds).WithEase(_curve);
    }

    public void ResetState() => SetToStep(0);

    /// <summary>
    /// X is kept. The cast prevents an integer division, which would give 0 for each step below
    /// MaxStep and leave the layer at its start.
    /// </summary>
    private Vector2 PositionAt(int step) =>
        Rect.AnchoredPosition with { Y = float.Lerp(_startPosY, _endPosY, step / (float)RoyaleEvent.MaxStep) };
}
