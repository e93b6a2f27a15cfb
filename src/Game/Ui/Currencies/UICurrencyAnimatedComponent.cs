using System.Globalization;
using Engine.Motion;

namespace Tilewind.Ui.Currencies;

/// <summary>A currency whose amount counts up from its value before a multiplier was applied.</summary>
public sealed class UICurrencyAnimatedComponent : UICurrencyBaseComponent
{
    /// <summary>The count starts at the value divided by this, or at 0 when this is 0.</summary>
    [Authored]
    internal int _multiplier = 1;

    [Authored]
    internal float _initialDelay = 0.5f;

    [Authored]
    internal float _timeOfAnimation = 2;

    private int _targetValue;
    private int _initialValue;
    private bool _isWaitingForEnable;
    private Tween? _count;

    public void SetupMultiplier(int multiplier) => _multiplier = multiplier;

    public override void Setup(Sprite? icon, int value)
    {
        _targetValue = value;
        _initialValue = _multiplier == 0 ? 0 : value / _multiplier;
        base.Setup(icon, _initialValue);

        _isWaitingForEnable = !SceneObject.ActiveInHierarchy;
        if (!_isWaitingForEnable)
            StartCount();
    }

    /// <summary>Counts when the text is an integer and shows any other text unchanged.</summary>
    public override void Setup(Sprite? icon, string value)
    {
        if (int.TryParse(value, CultureInfo.InvariantCulture, out int number))
        {
            Setup(icon, number);
            return;
        }

        StopCount();
        _isWaitingForEnable = false;
        base.Setup(icon, value);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isWaitingForEnable)
            StartCount();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();

        // A count that is cut off would leave a wrong amount standing.
        _isWaitingForEnable |= _count is not null;
        StopCount();
    }

    private void StopCount()
    {
        _count?.Stop();
        _count = null;
    }

    private void StartCount()
    {
        _isWaitingForEnable = false;
        StopCount();
        _count = Tweens.Value(0, 1, _timeOfAnimation, ShowProgress, this)
            .WithEase(Ease.Linear)
            .After(_initialDelay)
            .WhenDone(() => _count = null);
    }

    private void ShowProgress(float progress) =>
        SetValue(_initialValue + (int)Math.Round(progress * ((double)_targetValue - _initialValue)));
}
