using Tilewind.Match3.Render;

namespace Tilewind.Levels.Editing;

/// <summary>Holds the super boost's charge while a level is being edited.</summary>
public sealed class M3EditorBoostProgressProvider : IMatch3BoostProgressProvider
{
    private float _value;

    public float GetValue() => _value;

    public void SetValue(float value) => _value = value;
}
