/*
 * Shows and hides a visitor's speech bubble, which is copied from a template when the first text
 * is shown and reused after that. Showing and hiding switch the bubble's root on and off, not the
 * copy itself. Separately, the first frame takes the drawing order override off a canvas.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Hud;

/// <summary>Shows a speech bubble beside the icon of a visitor.</summary>
public sealed class VisitorIconController : QzvComponent
{
    [Authored]
    internal Transform? _visitorSpeechBubbleRoot;

    [Authored]
    internal SceneObject? _visitorSpeechBubbleTemplate;

    [Authored]
    internal VisitorSpeechSettingsAsset? _visitorSpeechBubbleSettings;

    /// <summary>A canvas that gives up its own drawing order in the next frame.</summary>
    [Authored]
    internal UiCanvas? _disableOverrideSortingCanvas;

    private SceneObject? _visitorSpeechBubbleInstance;
    private LocalizedTextPro? _visitorSpeechBubbleText;

    /// <summary>Does nothing without a text id, the bubble's template or its settings.</summary>
    public void ShowSpeechBubbleWithText(string? textId)
    {
        if (_visitorSpeechBubbleTemplate is null || _visitorSpeechBubbleSettings is null || string.IsNullOrEmpty(textId))
            return;

        // Later calls skip the copying and only change the text of the existing bubble.
        if (_visitorSpeechBubbleInstance is null)
        {
            _visitorSpeechBubbleInstance = Templates.Copy(_visitorSpeechBubbleTemplate, _visitorSpeechBubbleRoot, active: true);
            _visitorSpeechBubbleInstance.Transform.LocalPosition = Vector3.Zero;
            _visitorSpeechBubbleText = _visitorSpeechBubbleInstance.GetInChildren<LocalizedTextPro>(includeInactive: true);
        }

        if (_visitorSpeechBubbleText is null)
            return;

        // The text is set before the root is switched on, so the bubble does not appear with its
        // previous line.
        _visitorSpeechBubbleText.SetTextId(textId);
        _visitorSpeechBubbleRoot?.SceneObject.SetActive(true);
    }

    public void Hide() => _visitorSpeechBubbleRoot.OrNull()?.SceneObject.SetActive(false);

    protected override void OnFrame()
    {
        _disableOverrideSortingCanvas.OrNull()?.OverridesOrder = false;
        // Dropping the reference makes this a one-time step; later frames find null and change
        // nothing.
        _disableOverrideSortingCanvas = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Without a copied bubble there is nothing to hide, and the root keeps its state.
        if (_visitorSpeechBubbleInstance is not null)
            Hide();
    }
}
