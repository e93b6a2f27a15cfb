/*
 * Counts its own frames and spawns one effect from the pool when the count reaches Frame.
 */
using System.Numerics;
using Tilewind.Core.Pools;

namespace Tilewind.DevTools.Gallery;

/// <summary>Plays an effect at a place from a frame on.</summary>
internal sealed class EffectSample : Component
{
    private int _frame;

    public GoPool? Pool { get; set; }

    public Vector2 Place { get; set; }

    public int Frame { get; set; }

    protected override void OnFrame()
    {
        // The count is raised before the comparison, so Frame = 1 plays on the first call, and the
        // default 0 does not match then. Spawn is reached only in the matching frame; without a
        // pool or an effect, nothing is placed.
        if (++_frame != Frame || Pool?.Spawn() is not { } effect)
            return;

        effect.Transform.LocalPosition = new Vector3(Place, 0);
        effect.Transform.LocalScale = Vector3.One;
    }
}
