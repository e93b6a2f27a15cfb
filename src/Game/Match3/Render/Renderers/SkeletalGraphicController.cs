using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Renderers;

/// <summary>Plays the clips of a figure with their sounds, and returns to what it does when idle.</summary>
public sealed class SkeletalGraphicController : QzvComponent
{
    [Authored]
    internal SkeletonView? _skeletalGraphic;

    /// <summary>Sounds by the clip that they belong to.</summary>
    [Authored]
    internal Dictionary<string, string> _sounds = [];

    [Authored]
    internal string _currentIdleAnim = "Idle";

    /// <summary>Looped after every clip that ends.</summary>
    public string CurrentIdleAnimation
    {
        set => _currentIdleAnim = value;
    }

    public void PlayAnimation(string name, bool loop)
    {
        if (_skeletalGraphic is not { ActiveAndEnabled: true } figure || name.Length == 0)
            return;

        if (_sounds.TryGetValue(name, out string? sound))
            AudioProxy.PlaySound(sound);

        if (figure.Play(name, loop) is { } run && !loop)
            run.Completed = _ => PlayAnimation(_currentIdleAnim, loop: true);
    }

    public void Reset() => _skeletalGraphic?.ClearClips();
}
