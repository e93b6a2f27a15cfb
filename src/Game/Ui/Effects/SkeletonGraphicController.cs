/*
 * Starts a figure's clips by name, plays the sounds mapped to them, and brings in a looping idle
 * clip once a one-shot clip completes. PlayAnimation keeps the one-shot run in _currentTrackEntry,
 * and its Completed callback leads to ReturnToIdle. A new clip first detaches that callback, so a
 * replaced run can't put the idle over its successor. Only PlayAnimation tests the lock, so a clip
 * already running still ends in the idle.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Plays a figure's clips by name. After a clip that doesn't loop, the figure idles.</summary>
public sealed class SkeletonGraphicController : QzvComponent
{
    private const string UsualIdleAnimation = "Idle";

    /// <summary>Null for the figure on the same object.</summary>
    [Authored]
    internal SkeletonView? _skeletonGraphic;

    [Authored]
    internal string _currentIdleAnim = UsualIdleAnimation;

    [Authored]
    internal List<AnimSoundPair> _animSoundMap = [];

    private bool _isLocked;
    private ClipRun? _currentTrackEntry;

    /// <summary>
    /// Looked up on first use and then kept; while nothing is found, each access searches again.
    /// </summary>
    private SkeletonView? Graphic => _skeletonGraphic ??= SceneObject.Get<SkeletonView>();

    /// <summary>
    /// Counts when the next one-shot clip ends; the clip playing now goes on.
    /// </summary>
    public void SetCurrentIdleAnimation(string name) => _currentIdleAnim = name;

    public bool HasAnimation(string name) => Graphic?.HasClip(name) ?? false;

    public void FlipX(bool isFlipped)
    {
        if (Graphic is not { } graphic)
            return;

        Vector3 scale = graphic.Transform.LocalScale;
        // Taking the absolute value first makes repeated calls harmless: an X scale of -2 stays -2
        // when flipped again and becomes 2 when unflipped.
        graphic.Transform.LocalScale = scale with { X = isFlipped ? -MathF.Abs(scale.X) : MathF.Abs(scale.X) };
    }

    /// <summary>Does nothing while the figure is hidden or locked, and for a name that it lacks.</summary>
    public void PlayAnimation(string name, bool loop)
    {
        if (_isLocked || !HasAnimation(name) || Graphic is not { Enabled: true, SceneObject.ActiveInHierarchy: true } graphic)
            return;

        ForgetEntry();
        ClipRun? entry = graphic.Play(name, loop);
        foreach (AnimSoundPair pair in _animSoundMap)
        {
            // The loop doesn't stop at a match, so several pairs with one name all sound.
            if (pair.AnimName == name)
                AudioProxy.PlaySound(pair.SoundId);
        }

        if (loop || entry is null)
            return;

        _currentTrackEntry = entry;
        entry.Completed = _ => ReturnToIdle(graphic);
    }

    /// <summary>While locked, all requests to play are ignored.</summary>
    public void Lock(bool isLocked) => _isLocked = isLocked;

    public void Freeze(bool isFrozen)
    {
        if (Graphic is { } graphic)
            graphic.Speed = isFrozen ? 0 : 1;
    }

    public void Reset()
    {
        Graphic?.ClearClips();
        ForgetEntry();
        _isLocked = false;
    }

    private void ForgetEntry()
    {
        if (_currentTrackEntry is not null)
            _currentTrackEntry.Completed = null;

        _currentTrackEntry = null;
    }

    private void ReturnToIdle(SkeletonView graphic)
    {
        ForgetEntry();
        string idle = _currentIdleAnim;
        if (!HasAnimation(idle))
        {
            QzvDebug.LogError(LogCat.General, $"Can not find animation {idle} in {graphic.SceneObject.Name}");
            // The fallback is played without a check that the figure has it.
            idle = UsualIdleAnimation;
        }

        graphic.Play(idle, loops: true);
    }
}
