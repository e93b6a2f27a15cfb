using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Store;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The out-of-moves modal: a window with its pages, and the frame around the board that takes its place.</summary>
[Template("OutOfMovesPanel")]
internal static class OutOfMovesPanelTemplate
{
    private static readonly Vector2 s_size = new(948, 1000);
    private static readonly Vector2 s_place = new(0, -74);
    private static readonly Vector2 s_ribbon = new(672, 130);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<OutOfMovesViewPresenter>("OUT_OF_MOVES_TITLE", s_size, Fill, at: s_place);

        void Fill(OutOfMovesViewPresenter view, SceneObject panel)
        {
            Dress(ui, view, panel);
            SceneObject content = ui.Object(panel, OutOfMovesMotion.Content, s_size);
            content.Add<UiGroup>();
            OutOfMovesPages.AddGains(ui, view, content);
            OutOfMovesPages.AddShuffleLost(ui, view, content);
            OutOfMovesWarningPages.Add(ui, view, content);
            AddButtons(ui, view, panel);
            view._bannerContainer = ui.Object(panel, "Banners", new(948, 200), new(0, -640)).Add<BannerContainer>();
        }

        OutOfMovesViewPresenter view = root.Get<OutOfMovesViewPresenter>()!;
        PutIntoWindow(ui, root);
        OutOfMovesBoardFrame.Add(ui, view, root);
        view._animator = root.Add<Animator>(static animator => animator.Clips = OutOfMovesMotion.MakeClips());
        return root;
    }

    private static void Dress(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject panel)
    {
        Transform ribbon = panel.Transform.Find("Ribbon")!;
        ((UiRect)ribbon).SizeDelta = s_ribbon;
        view._titleLocalization = LookModals.TitleOf(panel);
        view._ribbonImage = ribbon.SceneObject.Get<UiImage>()!;
        view._levelStageRibbonPairs =
        [
            new() { Stage = Stage.Good, RibbonSprite = LookPictures.Find("ribbon") },
            new() { Stage = Stage.Best, RibbonSprite = LookPictures.Find("ribbon-hard") },
            new() { Stage = Stage.Better, RibbonSprite = LookPictures.Find("ribbon-super") },
            new() { Stage = Stage.Complete, RibbonSprite = LookPictures.Find("ribbon-super") },
        ];
        view._popupStagePaletteApplier = ui.DressByStage(panel, ribbon: null);
    }

    private static void AddButtons(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject panel)
    {
        MovesButton action = OutOfMovesPages.AddMovesButton(ui, panel, "ActionButton", new(698, 162), new(0, -206));
        view._actionButton = action.Button;
        view._actionButtonTitleForPurchasing = action.Price.SceneObject;
        view._actionButtonTitleForInvItems = action.UseTitle;
        view._numberOfInvItems = action.Badge;
        view._numberOfInvItemsText = action.Count;
        view._priceComponent = action.Price;
        action.Button.SceneObject.Add<IdleBreath>();
        LookButton board =
            ui.Button(panel, "BoardButton", "OOM_LOOK_AT_BOARD", new(458, 112), new(0, -385), ButtonKind.Secondary);
        board._style = board._style! with { Size = 46 };
        board._style.ApplyTo(board.Label!);
        view._showMatch3BoardButton = board;
    }

    /// <summary>The window as a whole makes room for the board.</summary>
    private static void PutIntoWindow(UiBuilder ui, SceneObject root)
    {
        SceneObject window = ui.Object(root, OutOfMovesMotion.Window);
        window.Add<UiGroup>();
        foreach (Transform part in root.Transform.Children.ToArray())
        {
            if (part != window.Transform)
                part.SetParent(window.Transform, keepWorldPlace: false);
        }
    }
}
