/*
 * Shows a tile's sprite and pulses it by scaling its own transform until StopBlinking is called.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Plain;

/// <summary>Draws a tile that pulses.</summary>
public sealed class BlinkingTileRenderer : QzvComponent
{
    private const float Growth = 1.05f;
    private const float HalfBeatSeconds = 0.15f;

    [Authored]
    internal WorldSprite? _tileImage;

    private Tween? _tweener;

    public void SetData(TileViewData data)
    {
        if (_tileImage is not null)
            _tileImage.Sprite = data.Sprite;
    }

    public void StartBlinking()
    {
        // Ends a running pulse first, so that two chains do not scale the same transform.
        StopBlinking();
        float size = Transform.LocalScale.X;
        // From a scale of 1 it grows to 1.05 and shrinks back, 0.3 seconds a beat, repeated
        // without end.
        _tweener = Tweens.Chain(Transform)
            .Then(Transform.ScaleTo(size * Growth, HalfBeatSeconds).WithEase(Ease.InOutQuad))
            .Then(Transform.ScaleTo(size, HalfBeatSeconds).WithEase(Ease.InOutQuad))
            .Repeat(-1)
            .WhenStopped(() =>
            {
                Transform.LocalScale = Vector3.One;
                _tweener = null;
            });
    }

    public void StopBlinking() => _tweener?.Stop();
}
