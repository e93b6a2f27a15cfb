/*
 * Builds the sweepstakes' HUD widget in code and fills in the fields of its components. Build
 * finds the holder inside the HUD, adds the widget and its plaque, then the window with the
 * carousel and the terms button, and last the progress page. AddHeader takes the left edge of the
 * title as a parameter, so pages with different room on the left can carry the same line, while
 * AddEmblem serves the progress page. Header pieces and emblem are all placed from HeaderY and
 * move together with it.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Widget;

/// <summary>Puts the sweepstakes' widget into the HUD.</summary>
[TemplatePiece(GenericResKeys.HudPrefab)]
internal static class SweepstakesGameEventWidgetTemplate
{
    private const float HeaderY = 44;

    private static readonly Vector2 s_plaque = new(690, 184);

    public static void Build(UiBuilder ui, SceneObject hud)
    {
        // The search includes inactive objects, so the HUD may still be switched off here. A HUD
        // without the controller fails on this line.
        SceneObject holder = hud.GetInChildren<GameEventsHudController>(includeInactive: true)!.SweepstakesGameEventWidgetHolder;
        var widget = holder.Add<SweepstakesGameEventWidget>();
        SceneObject plaque =
            ui.Piece(holder, "SweepstakesButton", "sweepstakes-plaque", s_plaque, new(0, -4), scale: 1).SceneObject;
        widget._button = plaque.Add<UiButton>();
        // The window is derived from the plaque, 690 - 28 = 662 wide and 184 high, so a change of
        // s_plaque resizes it too.
        SceneObject window = ui.Object(plaque, "Pages", s_plaque - new Vector2(28, 0));
        window.Add<UiClip>();
        widget._horizontalCarousel = ui.TurningPages(window);
        widget._termsButton = ui.TermsButton(holder, new(0, -106));

        SceneObject page = ui.Object(plaque, "Progress");
        widget._progressBarView = AddHeader(ui, page, titleLeft: -250);
        // AddHeader has just set this clock, so the widget and the page's item view share one
        // countdown component.
        widget._countdownText = widget._progressBarView.ClockCountdownText!;
        widget._title = AddEmblem(ui, page);
        ui.AddProgress(
            widget, page, barWidth: 470, new(0, -26), FlightPaths.SweepstakesScore, iconSize: 92, "sweepstakes_giftbox");
        // The lookup goes by name, and neither the header nor the emblem adds a RewardPlace, so it
        // has to stay after AddProgress.
        widget._rewardItem = page.Transform.Find("RewardPlace")!;
        widget._checkmark = ui.Icon(page, "Check", "check", 64, new(286, -44)).SceneObject;
        widget._checkmark.SetActive(false);
    }

    /// <summary>Adds the line that all pages have: the event's name, its time left and the info button.</summary>
    public static SweepstakesItemView AddHeader(UiBuilder ui, SceneObject page, float titleLeft)
    {
        const float titleRight = 100;
        var item = page.Add<SweepstakesItemView>();
        var room = new Vector2(titleRight - titleLeft, 52);
        TextStyle style = SweepstakesLook.Caption with { Size = 34, IsHeading = true };
        // X is the middle of the room between both edges: with titleLeft -250 the room is 350 wide
        // and its middle is -250 + 175 = -75, so it ends at 100.
        item.Title = ui.Value(page, "Title", "", style, room, new(titleLeft + (room.X / 2), HeaderY), TextAlignment.MiddleLeft);
        UiText time = ui.Plate(page, "Countdown", "", 150, new(180, HeaderY));
        item.ClockCountdownText = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
        item.InfoButton = ui.IconButton(page, "InfoButton", "info", 56, new(292, HeaderY)).WithoutTapSound();
        return item;
    }

    private static SweepstakesTitle AddEmblem(UiBuilder ui, SceneObject page)
    {
        SceneObject emblem = ui.Object(page, "Emblem", new(52), new(-284, HeaderY + 2));
        return emblem.Add<SweepstakesTitle>(title =>
        {
            // Without a built-in content folder the rig is null. Both fields must be set, because
            // SweepstakesTitle uses them unchecked, even when it is merely disabled.
            title._progressTitleSpine = emblem.Add<SkeletonView>(static figure =>
                (figure.Rig, figure.CatchesPointer) = (BuiltInContent.Folder?.ReadRig("SweepstakesTitle"), false));
            title._progressTitleVfx = ui.Sparkles(emblem, 60);
        });
    }
}
