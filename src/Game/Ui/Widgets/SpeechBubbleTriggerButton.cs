using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>Makes the button on its object show a text in a <see cref="SpeechBubbleActivator"/>.</summary>
public sealed class SpeechBubbleTriggerButton : QzvComponent
{
    [Authored]
    internal SpeechBubbleActivator? _targetSpeechBubble;

    /// <summary>Where the bubble goes; null for the button itself.</summary>
    [Authored]
    internal Transform? _positionProvider;

    [Authored]
    internal string _localizedTextUid = "";

    /// <summary>True leaves the bubble where it is.</summary>
    [Authored]
    internal bool _keepPosition;

    public SpeechBubbleActivator? Target
    {
        get => _targetSpeechBubble;
        set => _targetSpeechBubble = value;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Get<UiButton>()?.Clicked.Add(ShowBubble);
    }

    private void ShowBubble()
    {
        if (Target.OrNull() is not { } bubble)
            return;

        if (_keepPosition)
            bubble.ShowWithText(_localizedTextUid, forceDifferentSource: false);
        else
            bubble.ShowWithText(_localizedTextUid, (_positionProvider.OrNull() ?? Transform).Position);
    }
}
