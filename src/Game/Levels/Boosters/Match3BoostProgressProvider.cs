using Tilewind.App.Contexts;
using Tilewind.Match3.Render;

namespace Tilewind.Levels.Boosters;

/// <summary>Holds the super boost's charge, which is empty at the start of every level.</summary>
public sealed class Match3BoostProgressProvider : IMatch3BoostProgressProvider, IContextInitializable
{
    private float _value;

    public void InitializeByContext(IContext context)
    {
        // It needs no other service, only the reset before every level.
    }

    public void ResetDefaults() => _value = 0;

    public float GetValue() => _value;

    public void SetValue(float value) => _value = value;
}
