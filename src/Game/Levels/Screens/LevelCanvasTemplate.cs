/*
 * Builds the object tree of the level screen and connects its parts. Build makes the root with its
 * presenter, then a screen object whose LevelControllerReferenceProxy collects the camera,
 * resources, settings, buttons and titles in one place. Board, panels and windows follow in that
 * order, because AddWindows searches the screen for pieces that must already be there. Many of the
 * pieces are copies of other templates, fetched by name through Copy or Place.
 */
using System.Numerics;
using Tilewind.Content;
using Tilewind.Content.Settings;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Help;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Match3.Render.Resources;
using Tilewind.Meta.ButlerGift;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Screens;

/// <summary>The screen on which levels are played. Panels of other features are pieces of it.</summary>
[Template(Name)]
internal static class LevelCanvasTemplate
{
    public const string Name = "LevelCanvas";

    // Nine columns and eleven rows.
    private static readonly Vector2 s_boardRoom = new(1008, 1232);

    private static readonly TextStyle s_titleStyle = TextStyle.Counter with { Size = 48, EdgeWidth = 5, Drop = 4 };

    /// <summary>
    /// The level title and the event title share this size, their style and their place, so they
    /// would overlap if both had text. Both start empty.
    /// </summary>
    private static readonly Vector2 s_titleSize = new(330, 72);

    // Places count from the middle of the screen; those of the boosters, the menu and the meter from that of the lower panel.
    private static readonly Vector2 s_header = new(0, 780);

    // Leaves the middle to the coin counter of the modals.
    private static readonly Vector2 s_title = new(-350, 596);
    private static readonly Vector2 s_board = new(0, 34);
    private static readonly Vector2 s_bottom = new(0, -760);
    private static readonly Vector2 s_help = new(0, -878);
    /// <summary>
    /// A size, unlike the places around it: the touch area of the skip hint, twice as high as the
    /// 90 units of its label.
    /// </summary>
    private static readonly Vector2 s_skipHint = new(900, 180);
    private static readonly Vector2 s_bar = new(-33, 46);
    /// <summary>
    /// Relative to the lower panel: with that panel at (0, -760), the menu button lies at (-464,
    /// -714) from the middle of the screen.
    /// </summary>
    private static readonly Vector2 s_menu = new(-464, 46);
    private static readonly Vector2 s_meter = new(438, 46);

    public static SceneObject Build(UiBuilder ui) => ui.Screen<LevelScreenCombinedViewPresenter>((view, root) =>
    {
        // The name must stay the presenter's constant, since the presenter searches for it when
        // _levelScreen isn't set.
        SceneObject screen = ui.Object(root, LevelScreenCombinedViewPresenter.LevelScreenName);
        view._levelScreen = screen.Transform;
        ui.Object(screen, "Background").Add<BackgroundImageController>();
        LevelControllerReferenceProxy proxy = screen.Add<LevelControllerReferenceProxy>();
        // The root must carry a UiScaler, because the null check is suppressed here.
        proxy.CanvasScaler = root.Get<UiScaler>()!;
        proxy.LevelCamera = AddCamera(ui, screen);
        proxy.TileResources = Copy(screen, TilesResourcesTemplate.Name).Get<TilesResources>()!;
        proxy.TilesResourcesExtra = Copy(screen, TileResourceSelectorTemplate.Name).Get<TileResourceSelector>()!;
        proxy.M3Settings = ReadSettings();
        AddBoard(ui, screen);
        AddPanels(ui, screen, proxy);
        AddWindows(ui, screen, proxy);
    });

    private static ViewCamera AddCamera(UiBuilder ui, SceneObject screen)
    {
        SceneObject owner = ui.Object(screen, "LevelCamera", Vector2.Zero);
        ViewCamera camera = owner.Add<ViewCamera>();
        // The camera starts disabled, and the ScreenCamera on the same object receives a reference
        // to it.
        camera.Enabled = false;
        owner.Add<ScreenCamera>(follower => follower._camera = camera);
        return camera;
    }

    private static void AddBoard(UiBuilder ui, SceneObject screen)
    {
        // The room of 1008 by 1232 units gives nine columns and eleven rows of 112 units each.
        SceneObject area = ui.Object(screen, "Area", s_boardRoom, s_board);
        area.Add<GameController>();
        SceneObject board = Copy(area, LevelBoardTemplate.Name);
        // The board template must contain a GridController, active or not. Without one, this line
        // fails while the screen is being built.
        Transform overlay = board.GetInChildren<GridController>(includeInactive: true)!.OverlayTransform;
        // All three layers are the same transform, so the order among overlays can't come from
        // separate parents.
        ui.Object(area, "Overlays").Add<OverlaysRenderer>(overlays => overlays._overlayLayers = [overlay, overlay, overlay]);
        Copy(area, AwardBannerTemplate.Name);
    }

    private static void AddPanels(UiBuilder ui, SceneObject screen, LevelControllerReferenceProxy proxy)
    {
        SceneObject header = Place(screen, LevelHeaderTemplate.Name, s_header);
        SceneObject bottom = ui.Object(screen, "Bottom", new Vector2(1080, 400), s_bottom);
        Place(bottom, BoosterBarTemplate.Name, s_bar);
        proxy.MenuButton = ui.RoundButton(bottom, "Menu", "settings", 104, s_menu);
        proxy.MenuButton.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        Place(bottom, SuperBoostPanelTemplate.Name, s_meter);
        // Relies on the header template having a child named "Panel" with a UiImage. Renaming that
        // child breaks the building of this screen.
        LevelStageLook.AddTo(ui, screen, header.Transform.Find("Panel")!.SceneObject.Get<UiImage>()!, proxy);
        // Both titles get a common parent so that the revealer can fade them together through one
        // UiGroup.
        SceneObject titles = ui.Object(screen, "Titles");
        proxy.LevelTitle = AddTitle(ui, titles);
        proxy.EventTitle = ui.Value(titles, "EventTitle", "", s_titleStyle, s_titleSize, s_title);

        // Each panel gets the direction that points towards the board: down for the header, up for
        // the lower panel.
        UITargetRectTweener above = AddSlide(header, TweenDir.Down);
        UITargetRectTweener below = AddSlide(bottom, TweenDir.Up);
        proxy.LevelRevealer = screen.Add<LevelRevealer>(revealer =>
        {
            // The order matters: LevelRevealer attaches its completion callbacks to the first
            // entry, here the header.
            revealer._tweeners = [above, below];
            // The lower panel is also given separately, so it can be hidden and shown while the
            // header stays.
            revealer._bottomPanelTweener = below;
            revealer._titles = titles.Add<UiGroup>();
        });
    }

    /// <summary>Adds the panels that are drawn above the board and its effects.</summary>
    private static void AddWindows(UiBuilder ui, SceneObject screen, LevelControllerReferenceProxy proxy)
    {
        SceneObject windows = ui.Object(screen, "Windows");
        // Gives the windows a sorting order of their own, so they are drawn over the board
        // wherever they stand in the tree.
        windows.Add<UiCanvas>(static canvas => (canvas.OverridesOrder, canvas.Order) = (true, CanvasOrder.OverBoard));
        Place(windows, BoostDescriptionPanelTemplate.Name, s_header);
        Place(windows, TileMechanicHelpPanelTemplate.Name, s_help);
        Copy(windows, ButlerGiftGlobeTemplate.Name);
        proxy.LevelSkipper = AddSkipper(ui, windows);
        // Has to come before the next statement, which hands this same controller to the help
        // panel.
        proxy.LevelExitMenuController = Copy(windows, LevelExitMenuTemplate.Name).Get<LevelExitMenuController>()!;
        windows.GetInChildren<TileMechanicHelpPanel>(includeInactive: true)!._exitMenu = proxy.LevelExitMenuController;
        // Both controllers are looked up in the whole screen, so the panels that hold them must
        // have been added by now. Inactive objects are included, so a hidden panel is found too.
        screen.GetInChildren<SuperBoostPanelController>(includeInactive: true)!._boostButtonsController =
            screen.GetInChildren<BoostButtonsController>(includeInactive: true);
    }

    private static LevelSkipper AddSkipper(UiBuilder ui, SceneObject screen)
    {
        // An image without a picture that serves as the parent of the skip hint. It starts fully
        // transparent and doesn't catch the pointer.
        UiImage cover = ui.Image(screen, "Skip", null);
        (cover.Alpha, cover.CatchesPointer) = (0, false);
        SceneObject area = cover.SceneObject;
        SceneObject title = ui.Label(area, "Title", "LEVEL_TAP_TO_SKIP", TextStyle.Tip, new(900, 90), new(0, -850)).SceneObject;
        return area.Add<LevelSkipper>(skipper =>
        {
            // There are two buttons: one on the whole cover, and one on the touch area around the
            // title.
            skipper._showSkipButton = area.Add<UiButton>();
            skipper._skipButton = ui.TouchArea(title, s_skipHint).SceneObject.Add<UiButton>();
            skipper._skipTitle = title;
        });
    }

    private static UITargetRectTweener AddSlide(SceneObject panel, TweenDir direction) =>
        panel.Add<UITargetRectTweener>(tweener =>
            (tweener._targetRectTransform, tweener.tweenDirection) = ((UiRect)panel.Transform, direction));

    private static LevelTitle AddTitle(UiBuilder ui, SceneObject parent)
    {
        UiText caption = ui.Value(parent, "LevelTitle", "", s_titleStyle, s_titleSize, s_title);
        return caption.SceneObject.Add<LevelTitle>(title =>
        {
            title._caption = caption;
            title._stageColors = [Tint.White, Tint.White, Tint.White];
        });
    }

    /// <summary>
    /// Sets the position after copying, so it replaces the one from the template. The template's
    /// root must have a UiRect, or the cast fails.
    /// </summary>
    private static SceneObject Place(SceneObject parent, string template, Vector2 at)
    {
        SceneObject copy = Copy(parent, template);
        ((UiRect)copy.Transform).AnchoredPosition = at;
        return copy;
    }

    /// <summary>
    /// The name must belong to a known template, as a missing one isn't handled here. The copy is
    /// active from the start.
    /// </summary>
    private static SceneObject Copy(SceneObject parent, string template) =>
        Templates.Copy(Templates.Get(template)!, parent.Transform, active: true);

    /// <summary>
    /// Falls back to default settings when there is no built-in content folder. The name to read
    /// comes from the class name, so renaming M3Settings also changes what is looked up.
    /// </summary>
    private static M3Settings ReadSettings() => BuiltInContent.Folder is { } content
        ? SettingsReader.Read<M3Settings>(content, nameof(M3Settings))
        : new M3Settings();
}
