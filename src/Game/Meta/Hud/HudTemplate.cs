/*
 * Builds the HUD's object tree and wires its parts into the managers on the root. Build makes one
 * canvas that holds the side area, the two bars and several empty holders, and a second canvas for
 * the loading view. The side area carries the two button columns, the event widgets and the
 * parking place for unseated buttons. The helpers return what they built, and Build stores it in
 * the authored fields the managers read later.
 */
using System.Numerics;
using Tilewind.Content;
using Tilewind.Meta.Hud.BottomBar;
using Tilewind.Meta.Hud.Events;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Ui.Look;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Hud;

/// <summary>The HUD. A feature adds its own manager or widget with <c>[TemplatePiece(GenericResKeys.HudPrefab)]</c>.</summary>
[Template(GenericResKeys.HudPrefab)]
internal static class HudTemplate
{
    /// <summary>How far below the top of the screen the side columns and the event widgets begin.</summary>
    private const float BelowTopBar = 162;
    /// <summary>
    /// Distance from the screen's side edge to the middle of a column. With buttons 160 wide, 88
    /// leaves a gap of 8 at the edge.
    /// </summary>
    private const float ColumnInset = 88;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        GenericHudManager hud = root.Add<GenericHudManager>();
        SceneObject canvas = ui.Canvas(root, "Hud", CanvasOrder.Hud);

        SceneObject sides = ui.Object(canvas, "Sides");
        // Only the inner canvas around the columns, event widgets and debug area is listed. The
        // bars lie on the outer canvas, outside it.
        hud._ownCanvases = [sides.AddInnerCanvas()];
        hud._screenTypesToDisableCanvasIn = [ScreenType.LevelScreen, ScreenType.SideMapLevelScreen];
        hud._gameEventsHudController = AddEventWidgets(ui, sides);
        hud._debugArea = ui.Object(sides, "DebugArea");
        // Created before the managers because both take it: unseated side buttons are parked here,
        // and the event manager uses it as its container.
        Transform awaiting = ui.Object(sides, "Awaiting", Vector2.Zero).Transform;
        root.Add<HudSlotsManager>(slots => (slots._leftRoot, slots._rightRoot, slots._awaitingRoot) =
            (AddColumn(ui, sides, Side.Left), AddColumn(ui, sides, Side.Right), awaiting));
        root.Add<EventHudManager>(events => events._container = awaiting);

        hud._bottomBarController = BottomBarLook.Add(ui, canvas);
        hud._topBarController = TopBarLook.Add(ui, canvas);
        hud.SpeechBubblesContainer = ui.Object(canvas, "SpeechBubbles").Transform;
        hud.NotReadyTaskHolder = ui.Object(canvas, "NotReadyTask", Vector2.Zero).Transform;
        hud.StarFlightPath = ui.Object(canvas, "StarFlights").Transform;
        hud._loadingViewContainer = AddLoadingView(ui, root);
        return root;
    }

    private static Transform AddColumn(UiBuilder ui, SceneObject parent, Side side)
    {
        bool isLeft = side == Side.Left;
        SceneObject column = ui.Anchored(
            parent,
            side.ToString(),
            new Vector2(isLeft ? 0 : 1, 1),
            HudButtonLook.Size,
            new Vector2(isLeft ? ColumnInset : -ColumnInset, -BelowTopBar));
        ((UiRect)column.Transform).Pivot = HudLook.Top;
        column.Add<UiColumn>();
        // The height follows the buttons. Because the pivot is at the top, the column grows
        // downwards and its first button stays put.
        column.Add<UiFitContent>(static fit => fit.Height = FitMode.Preferred);
        return column.Transform;
    }

    private static GameEventsHudController AddEventWidgets(UiBuilder ui, SceneObject parent)
    {
        var size = new Vector2(700, 170);
        // The place is that of the centre, so half the height is added: -162 - 85 = -247 puts the
        // upper edge 162 below the top.
        SceneObject events = ui.Anchored(parent, "GameEvents", HudLook.Top, size, new Vector2(0, -BelowTopBar - (size.Y / 2)));
        return events.Add<GameEventsHudController>(controller =>
        {
            controller._graphicRaycaster = events.Add<UiGroup>(static group => group.BlocksPointer = false);
            // Hidden, the widgets sit 170 higher, which is their own full height.
            controller._motion = ui.MovingBody(events, new Vector2(0, size.Y));
            controller.UnifiedGameEventWidgetHolder = ui.Object(controller._motion.SceneObject, "Unified");
            controller.SweepstakesGameEventWidgetHolder = ui.Object(controller._motion.SceneObject, "Sweepstakes");
        });
    }

    private static SceneObject AddLoadingView(UiBuilder ui, SceneObject root)
    {
        SceneObject view = ui.Canvas(root, "LoadingView", CanvasOrder.Popups);
        ui.Dimmer(view);
        ui.Icon(view, "Wheel", "pinwheel", 160).SceneObject.Add<TurningWheel>();
        // Starts switched off, so the dimmer does not cover the map until the view is activated.
        view.SetActive(false);
        return view;
    }
}
