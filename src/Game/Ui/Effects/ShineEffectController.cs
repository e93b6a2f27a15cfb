using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Effects;

/// <summary>Lets a band of light sweep over a picture again and again.</summary>
public sealed class ShineEffectController : QzvComponent
{
    private const string Shine = "shine";

    /// <summary>How bright and how slanted the band is.</summary>
    private static readonly Vector4 s_band = new(0, 0.7f, 0.6f, 0);

    [Authored]
    internal UiImage _image = null!;

    /// <summary>Wears the effect "shine"; null for the picture itself.</summary>
    [Authored]
    internal UiGraphic? _effect;

    [Authored]
    internal float _shineStartTime = 0.1f;

    [Authored]
    internal float _shineTime = 0.2f;

    [Authored]
    internal float _pauseTime = 5;

    [Authored]
    internal float _startValue = -0.5f;

    [Authored]
    internal float _endValue = 0.5f;

    private Tween? _tween;

    public void SetupSprite(Sprite? sprite) => _image.Sprite = sprite;

    /// <summary>Counts from the next start on.</summary>
    public void SetupShineTime(float seconds) => _shineTime = seconds;

    public void ApplyOffsetValues(float startValue, float endValue)
    {
        _startValue = startValue;
        _endValue = endValue;
        Restart_Internal();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Restart_Internal();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tween?.Stop();
        _tween = null;
    }

    private void Restart_Internal()
    {
        _tween?.Stop();
        SetOffset(_startValue);
        _tween = Rx.Invoke(_shineStartTime, _ =>
        {
            Tween sweep = Tweens.Value(_startValue, _endValue, _shineTime, SetOffset).WithEase(Ease.InOutQuad);
            _tween = Tweens.Chain(this).Then(sweep).ThenWait(_pauseTime).Repeat(-1);
        });
    }

    /// <summary>Moves the shine band. At -0.5 and at 0.5 it lies outside the image.</summary>
    private void SetOffset(float offset)
    {
        UiGraphic shining = _effect.OrNull() ?? _image;
        if (shining.Effect is not { Name: Shine } effect)
            shining.Effect = effect = new DrawEffect(Shine);

        if (_image.Sprite?.Uv is { } area)
            effect["area"] = new Vector4(area.X, area.Y, area.Width, area.Height);

        effect["band"] = s_band with { X = offset + 0.5f };
    }
}
