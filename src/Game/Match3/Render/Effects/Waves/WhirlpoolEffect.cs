using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>A whirl that clears the whole board.</summary>
public sealed class WhirlpoolEffect : ActivePoolItem
{
    /// <summary>Called by the clip when it ends.</summary>
    public void OnAnimationComplete() => SceneObject.Release();
}
