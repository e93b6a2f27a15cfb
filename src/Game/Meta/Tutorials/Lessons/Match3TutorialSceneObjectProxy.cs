/*
 * Lessons drive this overlay through matching show and hide calls, and HideAll brings all its
 * parts back to an empty state. The bubble and the arrow are both pointers and share one private
 * path that places them, hands them a target or none, and then activates them. A hand is chosen
 * from an array instead, and its holder is moved. Windows in the scrim add up over several calls
 * until they are removed together.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>The overlay that all lessons share: scrim, hands, arrow and bubble. Places count from its middle.</summary>
public sealed class Match3TutorialSceneObjectProxy : QzvComponent
{
    [Authored]
    internal UiGroup _group = null!;

    [Authored]
    internal Transform _topHudAnchor = null!;

    [Authored]
    internal Transform _bottomHudAnchor = null!;

    [Authored]
    internal WindowedScrim _scrim = null!;

    [Authored]
    internal SceneObject _lockInputHolder = null!;

    [Authored]
    internal UiRect _handHolderRect = null!;

    /// <summary>One for each <see cref="HandMovement"/>, in its order.</summary>
    [Authored]
    internal SceneObject[] _hands = [];

    [Authored]
    internal TutorialPointer _speechBubble = null!;

    [Authored]
    internal LocalizedTextPro _speechBubbleText = null!;

    [Authored]
    internal TutorialPointer _arrow = null!;

    /// <summary>
    /// Leaves the group's alpha and touch blocking alone, so an overlay that is covered stays
    /// covered until SetCovered is called again.
    /// </summary>
    public void HideAll()
    {
        EnableScrim(false);
        EnableLockInput(false);
        HideSpeechBubble();
        HideHand();
        HideArrow();
        RemoveAllMaskRects();
    }

    /// <summary>A covered overlay is not seen and lets all touches through.</summary>
    public void SetCovered(bool isCovered) => (_group.Alpha, _group.BlocksPointer) = (isCovered ? 0 : 1, !isCovered);

    public void EnableLockInput(bool enable) => _lockInputHolder.SetActive(enable);

    public void EnableScrim(bool enable) => _scrim.SceneObject.SetActive(enable);

    /// <summary>
    /// The position is the middle of the window. Position (100, 50) with size (40, 20) gives the
    /// corners (80, 40) and (120, 60).
    /// </summary>
    public void AddMaskRect(Vector2 position, Vector2 size) =>
        _scrim.AddWindow(Rect.Between(position - (size / 2), position + (size / 2)));

    public void RemoveAllMaskRects() => _scrim.RemoveAllWindows();

    /// <summary>
    /// Turns a height relative to the anchor into one from the middle. With the top anchor at 800
    /// and the bottom one at -700, a Y of 100 becomes 900 for Top and -600 for Bottom. Center keeps
    /// 100, but a Y of 900 is capped at 800.
    /// </summary>
    public void ShowSpeechBubble(SpeechBubbleAnchor anchor, Vector2 position, string textId)
    {
        float top = _topHudAnchor.LocalPosition.Y;
        position.Y = anchor switch
        {
            SpeechBubbleAnchor.Bottom => position.Y + _bottomHudAnchor.LocalPosition.Y,
            SpeechBubbleAnchor.Top => position.Y + top,
            _ => Math.Min(position.Y, top),
        };
        Show(_speechBubble, target: null, position);
        Say(textId);
    }

    public void ShowSpeechBubbleWithCustomAnchor(string anchorId, Vector2 offset, string textId)
    {
        // The lookup comes before any change, so an unknown anchor leaves the bubble and its text
        // as they were and plays no sound.
        if (TutorialElementsHighlighter.GetElementOfType(anchorId) is not { } element)
        {
            QzvDebug.LogError(LogCat.Tutorial, $"Couldn't find speechbubble anchor to follow: {anchorId}");
            return;
        }

        Show(_speechBubble, element.Transform, offset);
        Say(textId);
    }

    public void HideSpeechBubble() => _speechBubble.SceneObject.SetActive(false);

    public void ShowHand(Vector2 position, HandMovement handMovement)
    {
        // Without this, the hand of an earlier call with another movement would stay active beside
        // the new one.
        HideHand();
        _handHolderRect.AnchoredPosition = position;
        _hands[(int)handMovement].SetActive(true);
    }

    public void HideHand() => Array.ForEach(_hands, static hand => hand.SetActive(false));

    /// <summary>Shows the arrow at an offset from <paramref name="target"/>, or without one at that position.</summary>
    public void ShowArrow(Transform? target, Vector2 position, ArrowDirection arrowDirection)
    {
        _arrow.Transform.LocalAngle = TutorialLook.AngleOf(arrowDirection);
        Show(_arrow, target, position);
    }

    public void HideArrow() => _arrow.SceneObject.SetActive(false);

    /// <summary>
    /// The same vector serves as the anchored position and as the offset from the target.
    /// Activation comes last, so that a hidden pointer is already in place when it appears.
    /// </summary>
    private static void Show(TutorialPointer pointer, Transform? target, Vector2 position)
    {
        ((UiRect)pointer.Transform).AnchoredPosition = position;
        pointer.FollowTransform(target, position);
        pointer.SceneObject.SetActive(true);
    }

    private void Say(string textId)
    {
        _speechBubbleText.SetTextId(textId);
        AudioProxy.PlaySound(NarrativeSounds.BubbleWithCharacter);
    }
}
