using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Fits the falling stars to their rectangle and moves their source across it, each time it is enabled.</summary>
public sealed class ObjAppearanceFxController : QzvComponent
{
    private const float StartSizeMin = 5;
    private const float StartSizeMax = 100;

    [Authored]
    internal UiRect _rectTransform = null!;

    /// <summary>Put back to the start of the way when the effect begins.</summary>
    [Authored]
    internal UiRect _bottom = null!;

    [Authored]
    internal UiRect _movingPart = null!;

    [Authored]
    internal ParticleEffect _starFx = null!;

    [Authored]
    internal ParticleEffect _shineFx = null!;

    /// <summary>Seconds before the source sets off.</summary>
    [Authored]
    internal float _delay;

    /// <summary>Seconds that the source takes to cross the rectangle.</summary>
    [Authored]
    internal float _duration;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _bottom.AnchoredPosition = Vector2.Zero;
        FitAndMove().Forget();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        this.StopTweens();
    }

    private async Task FitAndMove()
    {
        await Frames.Delay(_delay, ActiveToken);
        Vector2 size = _rectTransform.Size;
        float radius = size.X * FxSizing.HeightMultiplier;
        foreach (ParticleEffect effect in new[] { _starFx, _shineFx })
        {
            effect.SetAreaSize(effect.Recipe.AreaSize with { X = 2 * radius });
            effect.SetStartSize(StartSizeMin, StartSizeMax, FxSizing.SizeMultiplier(radius));
        }

        Vector2 start = _movingPart.AnchoredPosition;
        Tweens.Value(start.Y, size.Y, _duration, y => _movingPart.AnchoredPosition = start with { Y = y }, this);
    }
}
