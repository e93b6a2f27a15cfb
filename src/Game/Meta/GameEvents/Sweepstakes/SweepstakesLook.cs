/*
 * Supplies the sizes, text styles and composite widgets from which the sweepstakes' modals are
 * built. Column makes the stack, Part adds a block of full width to it, and TicketBar fills such a
 * block with the progress bar, its texts and a hidden milestone marker. The builders only create
 * objects and wire them into the widgets' fields; texts and pictures left empty here have to be
 * filled by the widgets or their users.
 */
using System.Numerics;
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;
using Tilewind.Meta.GameEvents.Sweepstakes.Terms;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>Building blocks of the sweepstakes' modals, whose parts stand in a column.</summary>
internal static class SweepstakesLook
{
    /// <summary>
    /// The common width of column, parts, banner and recess; changing it moves none of the fixed
    /// offsets used inside them.
    /// </summary>
    public const float Width = 832;
    public const string Sky = "sweepstakes-sky";

    public static readonly Vector2 PanelSize = new(960, 1400);
    public static readonly Vector2 BannerSize = new(Width, 420);

    /// <summary>Text on the sweepstakes' violet.</summary>
    public static readonly TextStyle Caption = TextStyle.Tip with { Edge = LookColors.HardEdge };

    public static readonly TextStyle Headline = TextStyle.Gold with { Edge = LookColors.HardEdge };

    public static SceneObject Column(this UiBuilder ui, SceneObject panel) =>
        ui.FittedColumn(panel, Width, spacing: 20, margin: 174, drop: 18);

    /// <summary>
    /// The size is given twice: once to the object, and once through KeepSize, to hold it inside
    /// the column.
    /// </summary>
    public static SceneObject Part(this UiBuilder ui, SceneObject column, string name, float height)
    {
        SceneObject part = ui.Object(column, name, new(Width, height));
        part.KeepSize(Width, height);
        return part;
    }

    /// <summary>The info button on the upper left corner of a panel.</summary>
    public static UiButton InfoCorner(this UiBuilder ui, SceneObject panel)
    {
        LookButton button = ui.IconButton(panel, "InfoButton", "info", 112);
        // Both anchors at (0, 1) pin the button to the upper left corner. The position set next
        // counts from there: 22 to the right and 11 down.
        button.Rect.AnchorMin = button.Rect.AnchorMax = Vector2.UnitY;
        button.Rect.AnchoredPosition = new Vector2(22, -11);
        return button;
    }

    /// <summary>A small dark plate that opens the terms.</summary>
    public static UiButton TermsButton(this UiBuilder ui, SceneObject parent, Vector2? at = null)
    {
        SceneObject button = ui.Object(parent, "TermsButton", new(250, 64), at);
        ui.TouchArea(button);
        ui.Plate(button, "Plate", "SWEEPSTAKES_TERMS", 230, Vector2.Zero);
        button.Add<UiPressLook>();
        // The opener looks for a UiButton on its own object when it starts, so the button must be
        // added to this same object.
        button.Add<SweepstakesTermsOpener>();
        return button.Add<UiButton>();
    }

    /// <summary>The progress bar in its recess, below the time left.</summary>
    public static SweepstakesProgressBarWidget TicketBar(this UiBuilder ui, SceneObject column)
    {
        // Bar and marker container share this width and place, so that a position in the container
        // matches the same position on the bar.
        const float barWidth = 610;
        var barPlace = new Vector2(20, 30);
        SceneObject part = ui.Part(column, "Progress", 316);
        SceneObject recess = ui.Recess(part, "Recess", new(Width, 290), new(0, -13)).SceneObject;
        return part.Add<SweepstakesProgressBarWidget>(bar =>
        {
            bar._clockCountdownText = ui.Countdown(part, "Countdown", 250, new(0, 130));
            bar._progressBar = ui.Bar(recess, "Bar", barWidth, barPlace, height: 56);
            // The bar is centred at 20 and 610 wide, so it begins at -285. The ticket, 140 wide
            // around -322, reaches to -252 and covers the bar's left end.
            bar._scoreImage = ui.Icon(recess, "Ticket", "ticket", 140, barPlace with { X = -322 });
            bar._scoreText = ui.Value(recess, "Score", "", TextStyle.Counter with { Size = 48 }, new(130, 60), new(-322, -26));
            // Has no height, because it only gives the markers a line to stand on.
            bar._milestonesContainer = (UiRect)ui.Object(recess, "Markers", new(barWidth, 0), barPlace).Transform;
            // Made in the recess, not in the container, and handed to the bar hidden.
            bar._milestoneWidget = AddMarker(ui, recess);
            bar._description = ui.Label(recess, "Description", "", TextStyle.Body, new(780, 56), new(0, -100))
                .SceneObject.Add<LocalizedTextPro>();
            (bar._milestoneDialogTextId, bar._milestonePassedDialogTextId) =
                ("SWEEPSTAKES_MARKER_AHEAD", "SWEEPSTAKES_PRIZE_REACHED");
        });
    }

    private static SweepstakesMilestoneWidget AddMarker(UiBuilder ui, SceneObject parent)
    {
        // Anchored to the middle of its parent's left edge, so that x counts from that edge: in a
        // container 610 wide, 305 is halfway.
        SceneObject marker = ui.Piece(parent, "Marker", "slot", new(116), Vector2.Zero).SceneObject;
        ((UiRect)marker.Transform).AnchorMin = ((UiRect)marker.Transform).AnchorMax = new Vector2(0, 0.5f);
        // Keeps the marker out of sight until the code that uses it activates it.
        marker.SetActive(false);
        marker.Add<ButtonSound>();
        return marker.Add<SweepstakesMilestoneWidget>(widget =>
        {
            widget._button = marker.Add<UiButton>();
            widget._milestoneImage = ui.Icon(marker, "Prize", "", 88, new(0, 6));
            widget._amountText = ui.Plate(marker, "Goal", "", 84, new(0, -62));
            widget._checkmark = ui.Icon(marker, "Check", "check", 64, new(44, 42)).SceneObject;
            // Registered under the id that the widget class defines, so both must keep using the
            // same constant.
            widget._animator = marker.AddBump(SweepstakesMilestoneWidget.UpgradeId);
        });
    }
}
