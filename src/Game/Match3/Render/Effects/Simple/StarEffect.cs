/*
 * Rewinds a star's animators at release, before the base class acts, and only while _initialized
 * is false.
 */
using Engine.Clips;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Rewinds its clips for the next use.</summary>
public sealed class StarEffect : ActivePoolItem
{
    [Authored]
    internal Animator[] _animations = [];

    public override void OnRelease()
    {
        if (!_initialized)
            Array.ForEach(_animations, static animation => animation.Rebind());

        base.OnRelease();
    }
}
