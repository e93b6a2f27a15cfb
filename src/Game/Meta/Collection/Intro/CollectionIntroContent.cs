using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Collection.Intro;

/// <summary>The picture of the collection's intro. It is shown once, so its figure is let go with it.</summary>
public sealed class CollectionIntroContent : QzvComponent
{
    [Authored]
    internal SkeletonView? _introAnim;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _introAnim.OrNull()?.ClearClips();
        _introAnim.OrNull()?.Rig = null;
        _introAnim = null;
    }
}
