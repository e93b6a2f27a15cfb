/*
 * Lays out the streak panel under a given parent and hands its parts to a
 * ButlerGiftEventPanelView, which is added to that same parent. The globe stands on the left, the
 * title and bar share the middle, and the info button is on the right.
 */
using Engine.Particles;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Builds the streak panel: the globe, a title above a bar, and the info button.</summary>
internal static class ButlerGiftPanelTemplate
{
    /// <param name="parent">At least 832 wide; it gets the view.</param>
    public static void ButlerGiftPanel(this UiBuilder ui, SceneObject parent, float globeSize, bool showWinStreak)
    {
        SceneObject globe = ui.Object(parent, "Globe", new(globeSize), new(-316, 0));
        // All steps' pictures lie on top of each other at the same size, in step order, so index 0
        // is step 1.
        List<UiImage> images =
        [
            .. Enumerable.Range(1, ButlerGiftPictures.StepCount)
                .Select(step => ui.Icon(globe, "Step", ButlerGiftPictures.GetFilledGlobeName(step), globeSize)),
        ];
        ParticleEffect sparkles = ui.Sparkles(globe, globeSize / 2);
        sparkles.Recipe = sparkles.Recipe with { PerSecond = 4, Size = (22, 40) };
        // Title and bar are both 500 wide around x 36, thus from -214 to 286. The button, 84 wide
        // around 352, starts at 310, which leaves a gap of 24.
        UiText title = ui.Label(parent, "Title", "", TextStyle.Heading, new(500, 60), new(36, 34), TextAlignment.MiddleLeft);
        ProgressBar bar = ui.Bar(parent, "Bar", 500, new(36, -30), 54);
        parent.Add<ButlerGiftEventPanelView>(view =>
        {
            view._progressBar = bar;
            view._progressBarText = bar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
            view._infoButton = ui.IconButton(parent, "GiftInfoButton", "info", 84, new(352, 0));
            view._butlerGlobeImages = images;
            view._butlerGlobeFx = [sparkles];
            view._butlerGlobeFxParent = sparkles.SceneObject;
            view._deduriPerksTitle = title.SceneObject.Add<LocalizedTextPro>();
            view._showWinStreak = showWinStreak;
        });
    }
}
