/*
 * Keeps an on/off state, shows it by a mark and settles it with an optional group. Clicks, IsOn
 * and SetQuietly all pass through Switch, which consults the group only while Running. Membership
 * lasts from OnEnabled to OnDisabled.
 */
using Engine.Input;
using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>A switch. In a group it puts the others off.</summary>
public class UiToggle : UiControl, IClicked
{
    [Authored]
    private bool _isOn;

    [Authored]
    private SceneObject? _mark;

    [Authored]
    private UiToggleGroup? _group;

    public Listeners<bool> Changed { get; } = new();

    public bool IsOn
    {
        get => _isOn;
        set => Switch(value, tells: true);
    }

    /// <summary>Shown while the switch is on.</summary>
    public SceneObject? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowMark();
        }
    }

    public UiToggleGroup? Group
    {
        get => _group;
        set
        {
            if (Running)
                _group.OrNull()?.Leave(this);

            _group = value;
            if (Running)
                _group.OrNull()?.Join(this);
        }
    }

    /// <summary>Sets the state without notifying listeners.</summary>
    public void SetQuietly(bool isOn) => Switch(isOn, tells: false);

    public virtual void OnClicked(PointerEvent e)
    {
        if (AnswersTouches)
            IsOn = !IsOn;
    }

    protected override void OnEnabled()
    {
        // The authored state has not passed through Switch, so the mark is set here.
        ShowMark();
        _group.OrNull()?.Join(this);
    }

    protected override void OnDisabled() => _group.OrNull()?.Leave(this);

    private void Switch(bool isOn, bool tells)
    {
        // The group can refuse switching off: without AllowsNone, a click on its only lit toggle
        // does nothing.
        if (_isOn == isOn || (!isOn && Running && _group.OrNull()?.Holds(this) == true))
            return;

        // Must precede SwitchOthersOff: the group lets the old toggle go only once it finds
        // another one on.
        _isOn = isOn;
        ShowMark();
        if (isOn && Running)
            _group.OrNull()?.SwitchOthersOff(this, tells);

        // Comes last, so listeners hear the others go off before this one goes on.
        if (tells)
            Changed.Raise(isOn);
    }

    private void ShowMark() => _mark.OrNull()?.SetActive(_isOn);
}
