using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Settings;

/// <summary>Picks a value in steps with a left and a right button.</summary>
public sealed class SettingsSwitcherWidget : QzvComponent
{
    [Authored]
    internal UiButton _rightSwitch = null!;

    [Authored]
    internal UiButton _leftSwitch = null!;

    [Authored]
    internal LocalizedTextPro _labelLocalizedText = null!;

    /// <summary>Wraps around at the ends instead of stopping.</summary>
    [Authored]
    internal bool _looped;

    [Authored]
    internal int _step;

    private int _minCap;
    private int _maxCap;

    /// <summary>Raised with the value after every press, also when it stayed at a limit.</summary>
    public event Action<int>? OnSwitched;

    /// <summary>Raised with the value above the maximum that a press asked for.</summary>
    public event Action<int>? OnMaxCapExceeded;

    /// <summary>Setting the value raises no event.</summary>
    public int CurrentValue { get; set; }

    /// <summary>The maximum is rounded toward zero to a multiple of the step, and must not end up below the minimum.</summary>
    public void Setup(int minCap, int maxCap)
    {
        _step = Math.Max(1, _step);
        _minCap = minCap;
        _maxCap = maxCap / _step * _step;
    }

    public void SetLocalizedTextId(string textId) => _labelLocalizedText.SetTextId(textId);

    public void SetText(string text) => _labelLocalizedText.SetRawText(text);

    protected override void OnCreated()
    {
        _leftSwitch.ReplaceOnClick(StepDown);
        _rightSwitch.ReplaceOnClick(StepUp);
    }

    protected override void OnDestroyed()
    {
        OnSwitched = null;
        OnMaxCapExceeded = null;
    }

    private void StepDown()
    {
        int wanted = CurrentValue - _step;
        CurrentValue = !_looped ? Math.Clamp(wanted, _minCap, _maxCap) : wanted < _minCap ? _maxCap : wanted;
        OnSwitched?.Invoke(CurrentValue);
    }

    private void StepUp()
    {
        int wanted = CurrentValue + _step;
        CurrentValue = !_looped ? Math.Clamp(wanted, _minCap, _maxCap) : wanted > _maxCap ? _minCap : wanted;
        if (!_looped && wanted > _maxCap)
            OnMaxCapExceeded?.Invoke(wanted);

        OnSwitched?.Invoke(CurrentValue);
    }
}
