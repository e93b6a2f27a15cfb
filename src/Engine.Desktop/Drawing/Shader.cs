/*
 * Wraps an effect's first pass and looks up its parameters once, so that drawing sets them by
 * index. Set fills the effect's own values and SetMask those of one mask; both belong before
 * Apply, which puts the pass and its parameters to use. The wrapper owns the effect and disposes
 * it.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using XnaVector4 = Microsoft.Xna.Framework.Vector4;

namespace Engine.Desktop.Drawing;

/// <summary>One effect as it is drawn within a number of masks.</summary>
internal sealed class Shader(Effect effect, IReadOnlyList<string> parameters, int maskCount) : IDisposable
{
    /// <summary>Every mask takes this many parameters: see <see cref="ShaderStore"/>.</summary>
    public const int ParametersPerMask = 3;

    private readonly EffectPass _pass = effect.CurrentTechnique.Passes[0];

    private readonly EffectParameter[] _own = [.. parameters.Select(name => effect.Parameters[name])];

    private readonly EffectParameter[] _masks =
        [.. Enumerable.Range(0, maskCount * ParametersPerMask).Select(i => effect.Parameters[ShaderStore.MaskParameter(i)])];

    /// <summary>
    /// A parameter without a value is set to zero, since the effect would otherwise keep what an
    /// earlier draw left there.
    /// </summary>
    public void Set(IReadOnlyDictionary<string, Vector4> values)
    {
        for (int i = 0; i < _own.Length; i++)
        {
            if (values.TryGetValue(parameters[i], out Vector4 value))
                _own[i].SetValue(new XnaVector4(value.X, value.Y, value.Z, value.W));
            else
                _own[i].SetValue(XnaVector4.Zero);
        }
    }

    public void SetMask(int mask, in PixelMask values)
    {
        // Mask 2 starts at parameter 6, and its order of turn, area and edge must match the
        // arguments of inside in the shader text.
        int first = mask * ParametersPerMask;
        _masks[first].SetValue(values.Turn);
        _masks[first + 1].SetValue(values.Area);
        _masks[first + 2].SetValue(values.Edge);
    }

    public void Apply() => _pass.Apply();

    public void Dispose() => effect.Dispose();
}
