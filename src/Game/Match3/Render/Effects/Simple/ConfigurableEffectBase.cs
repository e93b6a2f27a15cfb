using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>A pooled effect that has several looks and reports its release.</summary>
public class ConfigurableEffectBase : ActivePoolItem, IConfigurableFx
{
    /// <summary>Called at the next release, once.</summary>
    public event Action? OnReleaseEvent;

    public virtual void ApplyParameters(FxOptionalParameters parameters)
    {
    }

    public override void OnRelease()
    {
        base.OnRelease();
        Action? released = OnReleaseEvent;
        OnReleaseEvent = null;
        released?.Invoke();
    }
}
