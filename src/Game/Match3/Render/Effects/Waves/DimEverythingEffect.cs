using Engine.Clips;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>Darkens the whole board until the action that called it ends it.</summary>
public sealed class DimEverythingEffect : ActivePoolItem
{
    private const string ExitLoopTrigger = "ExitLoop";

    private static readonly ProcessValue<DimEverythingEffect?> s_activeInstance = new(null, endsWithScene: true);

    [Authored]
    internal Animator _animator = null!;

    /// <summary>Lets the one that was played last fade out.</summary>
    public static void StopDim()
    {
        if (s_activeInstance.Value is { } active && active.IsAlive())
            active._animator.SetTrigger(ExitLoopTrigger);

        s_activeInstance.Value = null;
    }

    public void Play()
    {
        _animator.Rebind();

        // Lightning lights up the dark.
        Transform.MoveToBack();
        s_activeInstance.Value = this;
    }

    /// <summary>For the end of the clip in which it fades out.</summary>
    public void OnOutroCallback() => SceneObject.Release();

    public override void OnRelease()
    {
        if (ReferenceEquals(s_activeInstance.Value, this))
            s_activeInstance.Value = null;

        if (!_initialized)
            _animator.Rebind();

        base.OnRelease();
    }
}
