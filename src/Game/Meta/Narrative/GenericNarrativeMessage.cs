/*
 * Drives one speech bubble: Show places, colours and pops it in, Hide shrinks it, and FastForward
 * and Reset cut a running tween short. The tweens on Transform are what these methods share, so
 * Show, Hide and Reset stop them before they change the bubble.
 */
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Narrative;

/// <summary>The bubble of one phrase, above its speaker and in the speaker's colours.</summary>
public sealed class GenericNarrativeMessage : QzvComponent
{
    private const float PopSeconds = 0.2f;
    private const float AboveHead = 190;

    [Authored]
    internal GlobalNarrativeSettings _narrativeSettings = null!;

    [Authored]
    internal UiRect _tipHolderTransform = null!;

    [Authored]
    internal UiRect _tagHolderTransform = null!;

    [Authored]
    internal UiImage _tagBackground = null!;

    [Authored]
    internal UiImage _tagShadow = null!;

    [Authored]
    internal UiImage _tagOutline = null!;

    [Authored]
    internal LocalizedTextPro _tagText = null!;

    [Authored]
    internal LocalizedTextPro _messageText = null!;

    public void Show(NarrativeCharacterWidget speaker, Phrase phrase)
    {
        Transform.StopTweens();
        SetFlip(speaker.SpeechBubbleType == SpeechBubbleType.LeftHandGeneric ? 1 : -1);
        // The tip follows the speaker while the bubble stays near the centre: a speaker at x -290
        // gets a tip at x -290.
        _tipHolderTransform.AnchoredPosition = _tipHolderTransform.AnchoredPosition with { X = speaker.Place.X };
        _tagHolderTransform.SceneObject.SetActive(!string.IsNullOrEmpty(phrase.NameTag));
        // For a figure 460 high with its feet at -640, the bubble's centre comes to -640 + 460 +
        // 190 = 10.
        Transform.LocalPosition = new Vector3(speaker.MessagePosition + new Vector2(0, AboveHead), 0);
        Transform.LocalScale = new Vector3(0.6f);
        SceneObject.SetActive(true);
        SetColors(_narrativeSettings.GetSettings(speaker._speechBubbleColorPalette));
        if (phrase.NameTag is { Length: > 0 } name)
            _tagText.SetTextId(name);

        _messageText.SetTextId(phrase.Text ?? "");
        Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack);
    }

    /// <summary>Puts the tip and the name tag on the left side (1) or on the right (-1).</summary>
    public void SetFlip(float flipScale)
    {
        _tipHolderTransform.LocalScale = new Vector3(flipScale, 1, 1);
        Vector2 tag = _tagHolderTransform.AnchoredPosition;
        // The absolute value makes repeated calls harmless: from -270 or 270, a flip of 1 gives
        // -270 and a flip of -1 gives 270.
        _tagHolderTransform.AnchoredPosition = tag with { X = -flipScale * Math.Abs(tag.X) };
    }

    /// <summary>
    /// The object stays active at scale 0, so anything more is up to the callback.
    /// </summary>
    public void Hide(Action onHidden)
    {
        Transform.StopTweens();
        Transform.ScaleTo(0, PopSeconds / 2).WhenDone(onHidden);
    }

    /// <summary>
    /// Finishing the tween, rather than just stopping it, leaves a bubble that is popping in at
    /// full size.
    /// </summary>
    public void FastForward() => Transform.StopTweens(finish: true);

    /// <summary>Hides the bubble at once. A callback that still waits is dropped.</summary>
    public void Reset()
    {
        Transform.StopTweens();
        SceneObject.SetActive(false);
    }

    private void SetColors(SpeechBubbleColorSettings colors)
    {
        _tagBackground.Color = colors.TagBackgroundColor;
        _tagShadow.Color = colors.TagShadowColor;
        _tagOutline.Color = colors.TagOutlineColor;
        _messageText.Text?.Color = colors.MessageTextColor;
    }
}
