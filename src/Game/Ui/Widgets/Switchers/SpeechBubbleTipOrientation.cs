using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Picks one of two sets of bubble tips by the shape of the screen.</summary>
public sealed class SpeechBubbleTipOrientation : QzvComponent
{
    /// <summary>Screens whose width divided by their height exceeds this get the rotated tips.</summary>
    [Authored]
    internal float _rationThreshold = 0.7f;

    [Authored]
    internal SceneObject[] _initialTip = [];

    [Authored]
    internal SceneObject[] _rotatedTip = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        bool isWide = GameScreen.Width / GameScreen.Height > _rationThreshold;
        _initialTip.Enable(!isWide);
        _rotatedTip.Enable(isWide);
    }
}
