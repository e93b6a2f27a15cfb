/*
 * Writes a clamped value into a private copy of the target's effect, at creation, on enable and on
 * each frame. SliderValue only stores the number, and the next ApplyMatProperty brings it to the
 * picture. The last applied value is remembered, so frames without a change write nothing.
 */
using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>Drives one number of a picture's effect from 0 to 1, for this picture alone.</summary>
public sealed class SetMaterialPropertySlider : QzvComponent
{
    /// <summary>
    /// Lies outside 0..1, so no clamped value counts as already applied.
    /// </summary>
    private const float NeverApplied = -1;

    [Authored]
    internal Drawable? _target;

    [Authored]
    internal string _propertyName = "";

    [Authored]
    internal float _value;

    private float _lastAppliedValue = NeverApplied;
    private DrawEffect? _currentMaterial;

    public float SliderValue
    {
        get => _value;
        set => _value = value;
    }

    public void ApplyMatProperty()
    {
        if (!_target.IsAlive() || string.IsNullOrEmpty(_propertyName))
        {
            // Ends the work per frame when there is no target or property name; enabling the
            // component tries again.
            Enabled = false;
            return;
        }

        _value = Math.Clamp(_value, 0, 1);
        if (IsNearly(_value, _lastAppliedValue) || _target.Effect is not { } shown)
            return;

        // Copy the effect, because other pictures may share it.
        if (!ReferenceEquals(shown, _currentMaterial))
            _target.Effect = _currentMaterial = shown.Copy();

        _lastAppliedValue = _value;
        _currentMaterial[_propertyName] = new Vector4(_value);
    }

    protected override void OnCreated() => ApplyMatProperty();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Forces a write after enabling, even if the value is the same as before.
        _lastAppliedValue = NeverApplied;
        ApplyMatProperty();
    }

    protected override void OnFrame() => ApplyMatProperty();

    /// <summary>
    /// The tolerance grows with the numbers, about 5e-7 near 0.5. The tiny floor matters at zero: 0
    /// against 0 would otherwise ask whether 0 &lt; 0 and count as a change.
    /// </summary>
    private static bool IsNearly(float one, float other) =>
        MathF.Abs(one - other) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(one), MathF.Abs(other)), 8 * float.Epsilon);
}
