/*
 * Builds the set modal: a header with the set's icon, progress and reward, a grid holder that
 * starts empty, and a hidden overlay for a single card. The parts are wired into
 * CollectionContentModalViewPresenter and CardInfo, which fill and show them at run time.
 */
using System.Numerics;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Sets;

[Template("CollectionContentModal")]
internal static class CollectionContentModalTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<CollectionContentModalViewPresenter>("COLLECTION_TITLE", new(1000, 1480), (view, panel) =>
        {
            view._title = LookModals.TitleOf(panel);
            AddHeader(ui, view, ui.Recess(panel, "Header", new(872, 164), new(0, 552)).SceneObject);
            SceneObject cards = ui.Object(panel, "Cards", new(840, 1096), new(0, -114));
            cards.Add<UiGrid>(static grid =>
                (grid.CellSize, grid.Spacing, grid.Alignment) = (CardTemplates.Size, new(32, 28), Alignment.UpperCenter));
            view._cardsHolder = cards.Transform;
        });
        // The overlay hangs on the root beside the panel, not inside it, so it is added once the
        // modal exists.
        root.Get<CollectionContentModalViewPresenter>()!._cardInfo = AddCardInfo(ui, root);
        return root;
    }

    private static void AddHeader(UiBuilder ui, CollectionContentModalViewPresenter view, SceneObject header)
    {
        view._icon = ui.LoadedIcon(header, "Icon", 136, new(-344, 0));
        // Progress and Collected take up the same part of the header; the presenter shows one of
        // them at a time.
        view._progressHolder = ui.Object(header, "Progress");
        (view._progress, view._progressText) = ui.CountingBar(view._progressHolder, "Bar", 500, new(0, 0));
        // The bar and the reward are made tappable because the presenter opens a bubble from each.
        view._progressButton = view._progress.SceneObject.Tappable();
        view._reward = ui.SetReward(view._progressHolder, 124, new(344, 0));
        view._rewardButton = view._reward.SceneObject.Tappable();
        view._collectedHolder = ui.Object(header, "Collected");
        ui.Label(view._collectedHolder, "Text", "COLLECTION_SET_COMPLETE", TextStyle.Heading, new(500, 70));
        ui.Icon(view._collectedHolder, "Check", "check", 104, new(344, 0));
    }

    private static CardInfo AddCardInfo(UiBuilder ui, SceneObject root)
    {
        SceneObject detail = ui.Object(root, "CardInfo");
        // Stays inactive until a collected card is tapped.
        detail.SetActive(false);
        CardInfo info = detail.Add<CardInfo>();
        SceneObject surround = ui.Object(detail, "CloseCard");
        // The group spans the dimmer and the text plate; the card itself lies outside it, as a
        // child of the overlay.
        info._surround = surround.Add<UiGroup>();
        UiImage dimmer = ui.Dimmer(surround);
        // The dimmer is the button's face, so a tap on the darkened area closes the card.
        info._closeButton = surround.Add<UiButton>(button => button.Face = dimmer);
        surround.Add<InvokeButtonClickOnBackButtonPress>();
        SceneObject plate = ui.Row(surround, "Plate", new(860, 210), new(0, -400)).SceneObject;
        // The text starts empty; the localizing component on the same object lets it be set by
        // text id.
        info._description = ui.Paragraph(plate, "Description", "", TextStyle.Heading, new(780, 160), new(0, 4))
            .SceneObject.GetOrAdd<LocalizedTextPro>();
        info._targetPosition = ui.Object(detail, "Target", Vector2.Zero, new(0, 150)).Transform;
        info._card = ui.GridCard(ui.Object(detail, "Card", CardTemplates.Size));
        return info;
    }
}
