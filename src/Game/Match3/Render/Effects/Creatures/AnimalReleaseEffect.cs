using System.Numerics;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>The level's animal flies off after it has been freed.</summary>
public sealed class AnimalReleaseEffect : ActivePoolItem
{
    private const string FinalFlying = "FinalFlying";

    /// <summary>The parent of the animal's view.</summary>
    [Authored]
    internal Transform _holder = null!;

    private Vector3 _cachedScale = Vector3.One;
    private SkeletalGraphicController? _sk;

    /// <summary>Replaces the animal if it is not the one of this level.</summary>
    public void Setup(TileResourceSelector selector)
    {
        if (selector.SelectedAnimalPrefab is not { } template || (_sk.IsAlive() && _sk.Name == template.Name))
            return;

        _sk.OrNull()?.SceneObject.Destroy();
        SceneObject animal = Templates.Copy(template, _holder, active: true);
        animal.Name = template.Name;
        _sk = animal.Get<SkeletalGraphicController>();
        _sk?.PlayAnimation(FinalFlying, loop: true);
    }

    public override void OnSpawn()
    {
        _cachedScale = Transform.LocalScale;
        base.OnSpawn();
        _sk?.PlayAnimation(FinalFlying, loop: true);
    }

    public override void OnRelease()
    {
        Transform.LocalScale = _cachedScale;
        base.OnRelease();
        _sk?.Reset();
    }
}
