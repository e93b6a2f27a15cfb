using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Bobs its object down and up again, from wherever it stands when enabled.</summary>
public sealed class YoyoAnimator : QzvComponent
{
    [Authored]
    internal float _distance;

    /// <summary>The time of one way, in seconds.</summary>
    [Authored]
    internal float _duration = 1;

    private Tween? _tweener;

    public void SetDistance(float value) => _distance = value;

    protected override void OnLateFrame()
    {
        if (_tweener is not null || Transform is not UiRect rect)
            return;

        float start = rect.AnchoredPosition.Y;
        _tweener = Tweens.Value(start, start - _distance, _duration, MoveTo, this)
            .WithEase(Ease.InOutQuad)
            .Repeat(-1, LoopKind.BackAndForth);

        void MoveTo(float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tweener?.Stop();
        _tweener = null;
    }
}
