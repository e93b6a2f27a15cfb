/*
 * Builds the bubble that RewardInfoController drives, together with the clips that open and close
 * it. The clips scale a root that holds both the body and the tip, so the two grow and shrink as
 * one. The body fits its content, so the size given to it here is only a start.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Content;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>A cream bubble with a text above one or two rows of rewards.</summary>
[Template(GenericResKeys.SpeechBubblePrefab)]
internal static class SpeechBubbleTemplate
{
    /// <summary>
    /// The clip tracks find the object to scale by this name.
    /// </summary>
    private const string RootName = "Bubble";

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject dialog = ui.Root();
        SceneObject root = ui.Object(dialog, RootName, Vector2.Zero);
        SceneObject body = ui.Object(root, "Body", new(300, 160));
        body.Add<UiColumn>(static column =>
            (column.Padding, column.Spacing, column.Alignment) = (new(40, 30, 40, 34), 12, Alignment.MiddleCenter));
        body.Add<UiFitContent>(static fit => fit.Width = fit.Height = FitMode.Preferred);
        UiImage ground = ui.Piece(body, "Ground", "bubble", scale: 1);
        // Keeps the picture out of the column, which would otherwise stack it as a row with the
        // text and the rewards.
        ground.SceneObject.Add<UiLayoutItem>(static item => item.IgnoresLayout = true);
        UiText text = ui.Paragraph(body, "Text", "", TextStyle.Body, new(600, 60));
        text.SizesItself = false;
        text.SceneObject.Add<LayoutMaxSize>(limit => (limit._textLabel, limit._maxWidth) = (text, 620));
        UiImage tip = ui.Image(root, "Tip", LookPictures.Find("speech-tip"), new(64, 48));
        // The controller's Place turns the tip but doesn't move it, so this pivot is the point
        // that stays put in all four directions.
        tip.Rect.Pivot = new Vector2(0.5f, 0.72f);
        tip.CatchesPointer = false;

        dialog.Add<RewardInfoController>(bubble =>
        {
            bubble._rewardInfoRoot = (UiRect)root.Transform;
            bubble._layoutTransform = (UiRect)body.Transform;
            bubble._tip = tip.Rect;
            bubble._margin = 24;
            bubble._tipClamp = 72;
            bubble._canvasGroup = dialog.Add<UiGroup>();
            bubble._rewardInfoAnimator = dialog.Add<Animator>(static animator => animator.Clips = Clips());
            bubble._rewardInfo = ui.Rewards(body, "Rewards", new(200, 150), iconSize: 104, twoRows: true);
            bubble._rewardInfoText = text.SceneObject.Add<LocalizedTextPro>();
            bubble._button = ground.SceneObject.Add<UiButton>();
        });
        return dialog;
    }

    /// <summary>
    /// The controller's IsHiding compares the animator's state with the trigger names, so the clips
    /// must carry those same names.
    /// </summary>
    private static ClipSet Clips() => new(
        [RootName],
        [
            Scale(RewardInfoController.ShowTrigger, new(0, 0), new(0.22f, 1, Ease.OutBack)),
            Shrink(RewardInfoController.HideTrigger, 0.15f),
            Shrink(RewardInfoController.HideFastTrigger, 0.05f),
        ]);

    /// <summary>
    /// The mark at the clip's end calls OnHidden, which ends the shown state and reports to the
    /// manager. Hide goes from scale 1 to 0 in 0.15 seconds and calls it at 0.15. Without the mark
    /// the manager would keep the bubble's entry and its pooled object in use.
    /// </summary>
    private static Clip Shrink(string name, float seconds) =>
        Scale(name, new(0, 1), new(seconds, 0, Ease.InQuad)) with
        {
            Marks = [new(seconds, nameof(RewardInfoController.OnHidden))],
        };

    /// <summary>
    /// The last key's time is also the clip's length, so Show lasts 0.22 seconds.
    /// </summary>
    private static Clip Scale(string name, ClipKey from, ClipKey to) =>
        new(name, to.At, Tracks: [new(RootName, PartValue.ScaleX, [from, to]), new(RootName, PartValue.ScaleY, [from, to])]);
}
