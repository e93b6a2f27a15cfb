/*
 * Builds the calendar modal and stores its parts in the view's fields. The panel holds a recessed
 * calendar, a description, and the play, terms and info buttons. Inside the recess, a clipped
 * window scrolls the grid of days, while the arrows stay outside that window. A single inactive
 * tile serves as the view's item prefab.
 */
using System.Numerics;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.DailyLogin;

[Template("SweepstakesDailyLoginModal")]
internal static class DailyLoginTemplate
{
    private static readonly Vector2 s_window = new(SweepstakesLook.Width, 700);
    /// <summary>
    /// With gaps of 24 and padding of 22, two columns need a width of 820. Two rows need 22 + 316 +
    /// 24 + 316 = 678, so both fit the window's 700.
    /// </summary>
    private static readonly Vector2 s_cell = new(376, 316);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<DailyLoginViewPresenter>(
        "DAILY_LOGIN_TITLE",
        new(960, 1280),
        (view, panel) =>
        {
            view._countdownText = ui.Countdown(panel, "Countdown", 250, new(0, 520));
            AddCalendar(ui, view, ui.Recess(panel, "Calendar", s_window, new(0, 122)).SceneObject);
            view._itemPrefab = AddItem(ui, panel);
            view._description = ui.Label(panel, "Description", "", TextStyle.Lead, new(s_window.X, 64), new(0, -282))
                .SceneObject.Add<LocalizedTextPro>();
            LookButton play = ui.MainButton(panel, "PlayButton", "GENERIC_COLLECT", 600, new(0, -420));
            (view._playButton, view._playButtonText) = (play, play.Label!.SceneObject.Get<LocalizedTextPro>()!);
            view._termsButton = ui.TermsButton(panel, new(0, -552));
            view._infoButton = ui.InfoCorner(panel);
        },
        PanelKind.Hard);

    private static void AddCalendar(UiBuilder ui, DailyLoginViewPresenter view, SceneObject recess)
    {
        SceneObject window = ui.Object(recess, "Window", s_window);
        window.Add<Touchable>();
        // Cuts off the rows that lie outside the window.
        window.Add<UiClip>();
        var days = (UiRect)ui.Object(window, "Days", s_window).Transform;
        // Anchor and pivot share one point at the top, so the content grows downwards when the
        // grid sets its height.
        days.AnchorMin = days.AnchorMax = days.Pivot = HudLook.Top;
        // Assigned before the scroller is built, which takes the grid from the view.
        view._grid = days.SceneObject.Add<CustomVerticalGrid>(static grid =>
            (grid.Padding, grid.CellSize, grid.Spacing) = (new Edges(22, 22, 22, 22), s_cell, new Vector2(24)));
        // A child of the recess and not of the scrolled days, so the arrows stay in place.
        SceneObject arrows = ui.Object(recess, "Arrows");
        view._scroller = recess.Add<DailyLoginScroller>(scroller =>
        {
            scroller._scrollView = window.Add<UiScrollView>(scroll => (scroll.Content, scroll.Horizontal) = (days, false));
            (scroller._grid, scroller._arrows) = (view._grid, arrows.Add<UiGroup>());
            (scroller._upArrow, scroller._downArrow) = (AddArrow("UpArrow", 1), AddArrow("DownArrow", -1));
        });

        UiButton AddArrow(string name, int side)
        {
            // Side 1 puts the arrow at 350 - 30 = 320 above the centre, and side -1 as far below.
            LookButton arrow = ui.RoundButton(arrows, name, "step-right", 84, new(0, side * ((s_window.Y / 2) - 30)));
            // Turns the right-pointing icon a quarter turn, up for side 1 and down for side -1.
            arrow.Transform.Find("Icon")!.LocalAngle = side * 90;
            // Hidden until the scroller's frame update finds rows to scroll to on that side.
            arrow.SceneObject.SetActive(false);
            return arrow;
        }
    }

    private static DailyLoginItem AddItem(UiBuilder ui, SceneObject panel)
    {
        SceneObject tile = ui.Piece(panel, "Day", "row", s_cell).SceneObject;
        // Keeps the pattern itself out of sight in the panel.
        tile.SetActive(false);
        return tile.Add<DailyLoginItem>(item =>
        {
            item._button = tile.Add<UiButton>();
            // Uses the same trigger name that ClaimItem fires, so the two must stay equal.
            item._animator = tile.AddBump(DailyLoginItem.ClaimTrigger);
            item._highlight = ui.Piece(tile, "Today", "slot-on", s_cell + new Vector2(8)).SceneObject;
            // Child of the highlight, so the rays switch on and off with it.
            ui.Rays(item._highlight, 300, new(0, -14));
            item._title = ui.Label(
                tile, "Title", "DAILY_LOGIN_DAY", TextStyle.Heading with { IsHeading = true, Size = 44 }, at: new(0, 108))
                .SceneObject.Get<LocalizedTextPro>()!;

            // Groups only the icon and amount, so fading a past day leaves its title and marks at
            // full strength.
            SceneObject reward = ui.Object(tile, "Reward");
            item._reward = reward.Add<UiGroup>();
            item._rewardIcon = ui.Icon(reward, "Icon", "", 170, new(0, -10));
            item._rewardAmount = ui.Value(reward, "Amount", "", TextStyle.Counter with { Size = 56 }, new(200, 72), new(0, -96));
            item._claimedMark = ui.Icon(tile, "Claimed", "check", 130, new(96, -66)).SceneObject;
            // Takes the parent of the returned part, so that switching and tilting affect the tag
            // as a whole.
            item._missedMark = ui.Tag(tile, "Missed", "DAILY_LOGIN_MISSED", 240, new(0, -10)).Transform.Parent!.SceneObject;
            item._missedMark.Transform.LocalAngle = 8;
        });
    }
}
