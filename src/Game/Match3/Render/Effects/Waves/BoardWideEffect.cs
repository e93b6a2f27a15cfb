using Engine.Clips;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>An effect over the whole board, which goes on until the action that called it ends it.</summary>
public abstract class BoardWideEffect<TEffect> : ActivePoolItem
    where TEffect : BoardWideEffect<TEffect>
{
    private const string ExitLoopTrigger = "ExitLoop";

    private static readonly ProcessValue<BoardWideEffect<TEffect>?> s_activeInstance = new(null, endsWithScene: true);

    [Authored]
    internal Animator _animator = null!;

    public virtual void Play()
    {
        _animator.Rebind();
        s_activeInstance.Value = this;
    }

    /// <summary>Called when the fade-out clip ends.</summary>
    public void OnOutroCallback() => SceneObject.Release();

    public override void OnRelease()
    {
        if (ReferenceEquals(s_activeInstance.Value, this))
            s_activeInstance.Value = null;

        if (!_initialized)
            _animator.Rebind();

        base.OnRelease();
    }

    /// <summary>Fades out the effect that was played last.</summary>
    protected static void StopActive()
    {
        if (s_activeInstance.Value is { } active && active.IsAlive())
            active._animator.SetTrigger(ExitLoopTrigger);

        s_activeInstance.Value = null;
    }
}
