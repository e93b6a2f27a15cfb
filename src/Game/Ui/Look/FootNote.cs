using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>The texts that can stand above the buttons at the foot of a modal.</summary>
/// <remarks>While none shows, the buttons move up into half of the free room.</remarks>
public sealed class FootNote : Component
{
    private const double SlideSeconds = 0.25;

    [Authored]
    internal SceneObject[] _texts = [];

    /// <summary>Holds the texts, and fades them in.</summary>
    [Authored]
    internal UiGroup _group = null!;

    [Authored]
    internal UiRect _buttons = null!;

    /// <summary>How far the buttons move.</summary>
    [Authored]
    internal float _rise;

    /// <summary>Where the buttons stand below a text; null until they move for the first time.</summary>
    private float? _place;

    private bool _isShown = true;

    protected override void OnLateFrame()
    {
        bool isNeeded = Array.Exists(_texts, static text => text.ActiveInHierarchy);
        if (isNeeded == _isShown)
            return;

        _isShown = isNeeded;
        this.StopTweens();
        if (isNeeded)
            Tweens.Value(1, 0, SlideSeconds, Raise, this).WithEase(Ease.OutCubic).Unscaled();
        else
            Raise(1);
    }

    private void Raise(float share)
    {
        float place = _place ??= _buttons.AnchoredPosition.Y;
        _buttons.AnchoredPosition = _buttons.AnchoredPosition with { Y = place + (share * _rise) };
        _group.Alpha = 1 - share;
    }
}
