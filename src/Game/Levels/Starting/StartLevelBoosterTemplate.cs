/*
 * Builds the part of the start modal where boosters are chosen: a heading, a row of slots and a
 * hidden strip of advice. AddBoosters creates the part and gives StartLevelBoosters the row and
 * one inactive slot, which it copies for each booster of a level. The slot holds the markers of
 * all states at once, and BoosterView receives them to switch between.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

/// <summary>Builds the booster section of the start modal, and the template for each booster.</summary>
internal static class StartLevelBoosterTemplate
{
    private const float Size = 240;

    /// <summary>
    /// The lower right corner of a slot, measured from its centre: 120 - 30 = 90 across and 34 -
    /// 120 = -86 up.
    /// </summary>
    private static readonly Vector2 s_corner = new((Size / 2) - 30, 34 - (Size / 2));

    public static void AddBoosters(UiBuilder ui, StartLevelViewPresenter view, SceneObject content)
    {
        var size = new Vector2(832, 304);
        SceneObject part = ui.Object(content, "Boosters", size);
        part.KeepSize(size.X, size.Y);
        part.NameForTutorials(TutorialElements.Boosters);
        ui.Label(part, "Text", "START_LEVEL_BOOSTERS", TextStyle.Heading, at: new(0, 122));
        // Sets the row on the bottom edge of the part: its centre is at (240 - 304) / 2 = -32, so
        // it reaches from -152 to 88 and leaves 64 above for the heading.
        SceneObject row = ui.Object(part, "Row", size with { Y = Size }, new(0, (Size - size.Y) / 2));
        row.Add<UiRow>(line => (line.Spacing, line.Alignment) = (24, Alignment.MiddleCenter));
        view._boosters = part.Add<StartLevelBoosters>();
        view._boosters._boosterRoot = row.Transform;
        // The template lives in the same row as its copies, and being inactive it is not seen
        // among them.
        view._boosters._boosterTemplate = AddBooster(ui, row);
        view._deduriAdvicePanelAnimator = AddAdvice(ui, part).Add<Animator>();
    }

    private static SceneObject AddBooster(UiBuilder ui, SceneObject row)
    {
        SceneObject slot = ui.Piece(row, "Booster", "slot", new(Size), scale: 1.27f).SceneObject;
        slot.KeepSize(Size);
        slot.Add<UiPressLook>();
        UiImage chosen = ui.Piece(slot, "Chosen", "slot-on", new(Size), scale: 1.27f);
        // The frame covers the whole slot and would otherwise catch the taps meant for the slot's
        // button.
        chosen.CatchesPointer = false;
        UiImage icon = ui.Icon(slot, "Icon", "", Size * 0.62f, new(0, Size * 0.05f));
        UiText number = ui.Badge(slot, "Number", at: s_corner);
        UiText time = ui.TimePlate(slot, "Time", "", 216, new(0, 30 - (Size / 2)));
        slot.Add<BoosterView>(booster =>
        {
            booster._actionButton = slot.Add<UiButton>();
            booster._boosterImage = icon;
            booster.SpeechBubbleAnchor = ui.Object(slot, "TipAnchor", Vector2.Zero, new(0, Size / 2)).Transform;
            booster._boosterNumber = number;
            // The badge hands back its text, whose parent is the plate around it. Switching the
            // plate hides both, and the same goes for the time plate below.
            booster._numberMarker = number.Transform.Parent!.SceneObject;
            booster._equippedBG = chosen.SceneObject;
            // The check, plus and lock share the number's corner, so they cover one another if
            // shown together.
            booster._equippedMarker = ui.Icon(slot, "Check", "check", 80, s_corner).SceneObject;
            booster._buyMarker = ui.Icon(slot, "Plus", "plus", 76, s_corner).SceneObject;
            booster._lockMarker = ui.Icon(slot, "Lock", "lock", 92, s_corner).SceneObject;
            booster._infiniteLabel = time.Transform.Parent!.SceneObject;
            booster._clockCountdownText = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
            booster._purchaseLabel = AddHint(ui, slot, "Get", "START_LEVEL_GET_BOOSTER");
            booster._useLabel = AddHint(ui, slot, "Use", "START_LEVEL_USE_BOOSTER");
            booster._materialSwapper.Components = [icon];
        });
        // Only switched off once it is complete. Copies are activated as they are made.
        slot.SetActive(false);
        return slot;
    }

    /// <summary>
    /// Returns the plate around the text, so that hiding it hides the whole hint. At 156 wide and
    /// centred on -42 it runs from the slot's left edge at -120 to 36, clear of the check, which
    /// begins at 50.
    /// </summary>
    private static SceneObject AddHint(UiBuilder ui, SceneObject slot, string name, string textId) =>
        ui.Tag(slot, name, textId, 156, new(-42, s_corner.Y)).Transform.Parent!.SceneObject;

    /// <summary>Adds the advice that overlays the line above the boosters.</summary>
    private static SceneObject AddAdvice(UiBuilder ui, SceneObject part)
    {
        SceneObject advice = ui.Piece(part, "Advice", "row-own", new(832, 84), new(0, 128)).SceneObject;
        ui.Icon(advice, "Guide", "guide", 124, new(-356, 22));
        ui.Label(advice, "Text", "START_LEVEL_ADVICE", TextStyle.Lead, new(680, 70), new(50, 4));
        // Stays hidden until it is activated from elsewhere, as it would cover the heading.
        advice.SetActive(false);
        return advice;
    }
}
