using Tilewind.Match3.Render.Effects.Simple;

namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>The burst of a squid, which grows with the squid's size.</summary>
public sealed class SquidDestroyEffect : ConfigurableEffectBase
{
    [Authored]
    internal SceneObject[] _particlesBySizeList = [];

    /// <summary>The skin is the size, counted from 1.</summary>
    public override void ApplyParameters(FxOptionalParameters parameters)
    {
        int wanted = Math.Clamp(parameters.skin - 1, 0, Math.Max(0, _particlesBySizeList.Length - 1));
        for (int i = 0; i < _particlesBySizeList.Length; i++)
            _particlesBySizeList[i].SetActive(i == wanted);
    }
}
