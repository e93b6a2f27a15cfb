/*
 * Translates between a number from _min to _max and the handle's share of the track, 0 to 1.
 * Dragging arrives through Position and code through Value, Min or Max; both end in Write, which
 * clamps, redraws and then notifies.
 */
using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>Lets the player pick a number by sliding a handle.</summary>
public sealed class UiSlider : UiTrack
{
    [Authored]
    private UiRect? _fill;

    [Authored]
    private float _min;

    [Authored]
    private float _max = 1;

    [Authored]
    private float _value;

    public Listeners<float> Changed { get; } = new();

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            Write(_value, tells: true);
        }
    }

    /// <summary>
    /// Set the limits before Value: with 0 to 1, a Value of 5 becomes 1, and a later Max of 10 does
    /// not bring it back.
    /// </summary>
    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Write(_value, tells: true);
        }
    }

    public float Value
    {
        get => _value;
        set => Write(value, tells: true);
    }

    /// <summary>Stretches from the start of the track to the value.</summary>
    public UiRect? Fill
    {
        get => _fill;
        set
        {
            _fill = value;
            ShowPosition();
        }
    }

    protected override float Position
    {
        get => _max == _min ? 0 : Math.Clamp((_value - _min) / (_max - _min), 0, 1);
        set => Write(float.Lerp(_min, _max, value), tells: true);
    }

    /// <summary>Sets the value without notifying listeners.</summary>
    public void SetQuietly(float value) => Write(value, tells: false);

    protected override void ShowPosition()
    {
        base.ShowPosition();
        if (_fill.IsAlive())
            Span(_fill, 0, Position);
    }

    private void Write(float value, bool tells)
    {
        // Math.Clamp throws if its limits are reversed, so they are sorted; _min may exceed _max.
        value = Math.Clamp(value, MathF.Min(_min, _max), MathF.Max(_min, _max));
        bool isNew = value != _value;
        _value = value;
        // Needed for an unchanged value too: 5 lies at 0.5 of 0 to 10, but at 0.25 of 0 to 20.
        ShowPosition();
        if (isNew && tells)
            Changed.Raise(value);
    }
}
