using Tilewind.Match3.Render;

namespace Tilewind.Levels.Editing;

/// <summary>Keeps how full the super boost is while a level is edited.</summary>
public sealed class M3EditorBoostProgressProvider : IMatch3BoostProgressProvider
{
    private float _value;

    public float GetValue() => _value;

    public void SetValue(float value) => _value = value;
}
