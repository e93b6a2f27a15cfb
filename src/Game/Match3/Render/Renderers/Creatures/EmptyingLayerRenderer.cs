/*
 * Plays the clips of a container that gives out items until it is empty. Hits and taps play their
 * clip and fall back to idle while _isEmpty is false. Setting IsEmpty closes the container, after
 * which hits, taps and PlayIdle do nothing. Disabling the object opens it again for its next use
 * and completes a pending destroy.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>Draws a container that releases an item with every hit and closes when it is empty.</summary>
public abstract class EmptyingLayerRenderer : DelayedAppearLayerRenderer
{
    private const float ClosingSeconds = 0.9f;
    private const float DestroySeconds = 0.1f;

    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal string _appearAnimName = "Appear";

    [Authored]
    internal string _hitAnimName = "Match";

    [Authored]
    internal string _idleAnimName = "Idle";

    [Authored]
    internal string _idleEmptyAnimName = "";

    [Authored]
    internal string _closingAnimName = "";

    [Authored]
    internal string _tapFeedbackName = "Match";

    [Authored]
    internal string _visitorPreviewStateName = "";

    [Authored]
    internal string _hitSoundUid = "";

    private readonly AwaitedEnd _destroyEnd = new();
    private bool _isEmpty;

    public bool IsEmpty
    {
        get => _isEmpty;
        set
        {
            // Setting true twice must not replay the closing clip.
            if (_isEmpty == value)
                return;

            _isEmpty = value;
            if (!value)
                return;

            _skeleton?.Play(_closingAnimName);
            // Follows the closing clip; subclasses' templates supply both names, which are empty
            // by default.
            _skeleton?.Queue(_idleEmptyAnimName, loops: true, ClosingSeconds);
        }
    }

    /// <summary>
    /// A container that is already empty settles into its empty idle clip.
    /// </summary>
    public override void PlayAppear() => _skeleton.PlayThenIdle(_appearAnimName, _isEmpty ? _idleEmptyAnimName : _idleAnimName);

    /// <summary>Plays the idle clip, unless the container is empty and has closed.</summary>
    public void PlayIdle()
    {
        if (!_isEmpty)
            _skeleton.Idle(_idleAnimName);
    }

    public void PlayHit()
    {
        // Leaves out the sound as well as the clip.
        if (_isEmpty)
            return;

        AudioProxy.PlaySound(_hitSoundUid);
        _skeleton.PlayThenIdle(_hitAnimName, _idleAnimName);
    }

    /// <summary>The effects show how it goes; only they need the time.</summary>
    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        // The timer depends on the object being shown; OnDisabled covers the case where it is
        // switched off first.
        InvokeWhileShown(DestroySeconds, _destroyEnd.Come);
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tapFeedbackName.Length > 0 && !_isEmpty)
            _skeleton.PlayThenIdle(_tapFeedbackName, _idleAnimName);
    }

    public override void PlayVisitorPreview()
    {
        if (_visitorPreviewStateName.Length > 0)
            _skeleton?.Play(_visitorPreviewStateName);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
        // A pooled object would otherwise start its next tile closed.
        _isEmpty = false;
    }
}
