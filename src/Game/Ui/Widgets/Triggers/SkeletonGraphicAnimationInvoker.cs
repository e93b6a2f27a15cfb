using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Plays a clip of a figure, either once at the start or whenever it is enabled.</summary>
public sealed class SkeletonGraphicAnimationInvoker : QzvComponent
{
    [Authored]
    internal SkeletonView? _skeletonGraphic;

    [Authored]
    internal string _animationName = "";

    [Authored]
    internal bool _loop;

    [Authored]
    internal bool _playWhenEnabled;

    protected override void OnStarted()
    {
        if (!_playWhenEnabled)
            Play();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_playWhenEnabled)
            Play();
    }

    private void Play() => _skeletonGraphic.OrNull()?.Play(_animationName, _loop);
}
