/*
 * Assembles the modal in an order that matters. Fill puts the pages, buttons and figures on the
 * panel and stores them in the view; then everything under the root moves into one window object.
 * The board frame is added only after that, so it stays outside the window and remains when the
 * window fades out. The animator on the root finds its parts by the names in OutOfMovesMotion.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The out-of-moves modal: a window with its pages, and the frame around the board that takes its place.</summary>
[Template("OutOfMovesPanel")]
internal static class OutOfMovesPanelTemplate
{
    /// <summary>
    /// Also the size of the content object, so places on the pages and places on the panel are
    /// measured in the same frame.
    /// </summary>
    private static readonly Vector2 s_size = new(948, 1000);
    private static readonly Vector2 s_place = new(0, -74);
    private static readonly Vector2 s_ribbon = new(672, 130);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<OutOfMovesViewPresenter>("OUT_OF_MOVES_TITLE", s_size, Fill, at: s_place);

        void Fill(OutOfMovesViewPresenter view, SceneObject panel)
        {
            OutOfMovesStageLook look = view._stageLook = panel.Add<OutOfMovesStageLook>();
            view._titleLocalization = LookModals.TitleOf(panel);
            Dress(ui, look, panel);
            AddTopParts(ui, view, panel);
            // Holds just what changes from page to page. The buttons, the life warning and the
            // banners go on the panel itself, so fading the content leaves them alone.
            SceneObject content = ui.Object(panel, OutOfMovesMotion.Content, s_size);
            content.Add<UiGroup>();
            OutOfMovesPages.AddGains(ui, view, content);
            OutOfMovesPages.AddShuffleLost(ui, view, content);
            OutOfMovesWarningPages.Add(ui, view, content);
            AddButtons(ui, view, panel);
            AddLifeWarning(ui, view, panel);
            view._bannerContainer = ui.Banners(panel, BannerPlacement.OutOfMoves, new(0, -676));
        }

        OutOfMovesViewPresenter view = root.Get<OutOfMovesViewPresenter>()!;
        // Has to run before the board frame is added, since it moves every child that the root has
        // at that moment.
        PutIntoWindow(ui, root);
        OutOfMovesBoardFrame.Add(ui, view, root);
        view._animator = root.Add<Animator>(static animator => animator.Clips = OutOfMovesMotion.MakeClips());
        return root;
    }

    /// <summary>
    /// Relies on the modal having a child named "Ribbon" with an image; both lookups are taken as
    /// certain to succeed.
    /// </summary>
    private static void Dress(UiBuilder ui, OutOfMovesStageLook look, SceneObject panel)
    {
        Transform ribbon = panel.Transform.Find("Ribbon")!;
        ((UiRect)ribbon).SizeDelta = s_ribbon;
        look._title = LookModals.TitleOf(panel).Text!;
        look._ribbonImage = ribbon.SceneObject.Get<UiImage>()!;
        // OutOfMovesStageLook searches this list by stage for the ribbon's picture and a colour,
        // so each stage that a level can have needs an entry. Better and Complete share one look.
        look._levelStageRibbonPairs =
        [
            Pair(Stage.Good, "ribbon", "43D6C9"),
            Pair(Stage.Best, "ribbon-hard", "B994F7"),
            Pair(Stage.Better, "ribbon-super", "FF9A8C"),
            Pair(Stage.Complete, "ribbon-super", "FF9A8C"),
        ];
        look._popupStagePaletteApplier = ui.DressByStage(panel, ribbon: null);
    }

    /// <summary>
    /// Despite the member's name, OutOfMovesStageLook gives this colour to the glow around the
    /// super disco ball.
    /// </summary>
    private static LevelStageRibbonPair Pair(Stage stage, string ribbon, string outlineColor) =>
        new() { Stage = stage, RibbonSprite = LookPictures.Find(ribbon), TopBarShadowColor = Tint.Parse(outlineColor) };

    private static void AddButtons(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject panel)
    {
        MovesButton action = OutOfMovesPages.AddMovesButton(ui, panel, "ActionButton", new(698, 162), new(0, -152));
        action.SceneObject.Add<IdleBreath>();
        view._actionButton = action;
        LookButton board =
            ui.Button(panel, "BoardButton", "OOM_LOOK_AT_BOARD", new(458, 104), new(0, -302), ButtonKind.Secondary);
        // The style is copied with a new size, which leaves other users of the old one untouched.
        // The label already exists by now, so the copy has to be applied to it explicitly.
        board._style = board._style! with { Size = 46 };
        board._style.ApplyTo(board.Label!);
        view._showMatch3BoardButton = board;
    }

    /// <summary>Adds the life warning below the offer, because closing the modal may give the level up at once.</summary>
    private static void AddLifeWarning(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject panel)
    {
        SceneObject line = view._lifeWarning = ui.Object(panel, "LifeWarning", new(780, 56), new(0, -402));
        // The icon, the gap and the text take 52 + 14 + 600 = 666 of the 780 units, and the row
        // centres them.
        line.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (14, Alignment.MiddleCenter));
        ui.Icon(line, "Life", "life", 52).SceneObject.KeepSize(52);
        ui.Label(line, "Text", "OOM_LIFE_AT_STAKE", TextStyle.Lead, new(600, 56));
    }

    /// <summary>Adds the figures above the panel: the guide, an event's character, or the super disco ball at stake.</summary>
    private static void AddTopParts(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject panel)
    {
        // The figures and the ball share this place, and the view gets them as separate lists so
        // that it can show one or the other.
        var place = new Vector2(210, 664);
        SceneObject figures = ui.Object(panel, "Figures", new(220), place);
        view._stageLook._regularDeduriHolder = ui.Icon(figures, "Guide", "guide", 220).SceneObject;
        // Lies over the guide at the same size. OutOfMovesStageLook shows the guide exactly when
        // this holder is inactive.
        view._stageLook._alternateMapDeduriHolder =
            ui.Object(figures, "EventFigure", new(220)).Add<GameEventReplaceableGo>();
        view._topDeduriParts = [figures];

        SceneObject ball = ui.Object(panel, "SuperDiscoBall", new(220), place);
        // Larger than the ball, 300 against 190, so the glow shows as a rim around it.
        view._stageLook._topSdbOutline = ui.Icon(ball, "Outline", "glow", 300);
        ui.Icon(ball, "Ball", "color_bomb_super", 190);
        view._topSdbParts = [ball];
    }

    /// <summary>Groups the parts into one window that can move aside for the board.</summary>
    private static void PutIntoWindow(UiBuilder ui, SceneObject root)
    {
        SceneObject window = ui.Object(root, OutOfMovesMotion.Window);
        window.Add<UiGroup>();
        // The children are copied to an array first, because changing a parent alters the
        // collection being walked. The window is itself a child of the root by now and must be
        // skipped, or it would become its own parent.
        foreach (Transform part in root.Transform.Children.ToArray())
        {
            if (part != window.Transform)
                part.SetParent(window.Transform, keepWorldPlace: false);
        }
    }
}
