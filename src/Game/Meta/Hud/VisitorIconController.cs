using Tilewind.Core.Components;

namespace Tilewind.Meta.Hud;

/// <summary>A visitor, and the bubble with what he says.</summary>
public sealed class VisitorIconController : QzvComponent
{
    [Authored]
    internal Transform? _visitorSpeechBubbleRoot;

    public void Hide()
    {
        if (_visitorSpeechBubbleRoot.OrNull() is { } bubble)
            bubble.SceneObject.SetActive(false);
    }
}
