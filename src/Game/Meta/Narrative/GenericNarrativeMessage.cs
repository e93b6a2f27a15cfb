using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Narrative;

/// <summary>The bubble of one phrase, above its speaker.</summary>
public sealed class GenericNarrativeMessage : QzvComponent
{
    private const float PopSeconds = 0.2f;
    private const float AboveHead = 190;

    [Authored]
    internal UiRect _tipHolderTransform = null!;

    [Authored]
    internal UiImage _tagBackground = null!;

    [Authored]
    internal LocalizedTextPro _tagText = null!;

    [Authored]
    internal LocalizedTextPro _messageText = null!;

    public void Show(NarrativeCharacterWidget speaker, Phrase phrase)
    {
        float flip = speaker.SpeechBubbleType == SpeechBubbleType.LeftHandGeneric ? 1 : -1;
        _tipHolderTransform.LocalScale = new Vector3(flip, 1, 1);
        _tipHolderTransform.AnchoredPosition = _tipHolderTransform.AnchoredPosition with { X = speaker.Place.X };
        UiRect tag = _tagBackground.Rect;
        tag.AnchoredPosition = tag.AnchoredPosition with { X = -flip * Math.Abs(tag.AnchoredPosition.X) };
        tag.SceneObject.SetActive(!string.IsNullOrEmpty(phrase.NameTag));
        _tagBackground.Sprite = LookPictures.Find(
            speaker._speechBubbleColorPalette == SpeechBubbleColorPalette.Blue ? "button-secondary" : "button-danger");

        Transform.LocalPosition = new Vector3(0, speaker.Place.Y + speaker.Height + AboveHead, 0);
        Transform.LocalScale = new Vector3(0.6f);
        SceneObject.SetActive(true);
        if (phrase.NameTag is { Length: > 0 } name)
            _tagText.SetTextId(name);
        _messageText.SetTextId(phrase.Text ?? "");
        Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack);
    }

    /// <summary>Shrinks the bubble and destroys it.</summary>
    public void Hide()
    {
        Transform.StopTweens();
        Transform.ScaleTo(0, PopSeconds / 2).WhenDone(() => SceneObject.Destroy());
    }

    public void FastForward() => Transform.StopTweens(finish: true);
}
