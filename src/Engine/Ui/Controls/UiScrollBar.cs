using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>Shows which part of a long content is seen, and scrolls it.</summary>
public sealed class UiScrollBar : UiTrack
{
    [Authored]
    private float _value;

    [Authored]
    private float _size = 0.2f;

    public Listeners<float> Changed { get; } = new();

    /// <summary>0 at the start of the track, 1 at its end.</summary>
    public float Value
    {
        get => _value;
        set
        {
            if (SetQuietly(value))
                Changed.Raise(_value);
        }
    }

    /// <summary>The share of the content that is seen.</summary>
    public float Size
    {
        get => _size;
        set
        {
            _size = Math.Clamp(value, 0, 1);
            ShowPosition();
        }
    }

    protected override float Position
    {
        get => _value;
        set => Value = value;
    }

    protected override float HandleShare => _size;

    /// <summary>Moves the handle without notifying listeners. Returns whether it moved.</summary>
    public bool SetQuietly(float value)
    {
        value = Math.Clamp(value, 0, 1);
        if (value == _value)
            return false;

        _value = value;
        ShowPosition();
        return true;
    }
}
