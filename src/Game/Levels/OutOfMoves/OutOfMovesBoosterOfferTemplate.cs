/*
 * Builds the widgets of the booster offer and stores them in the presenter's fields. Build creates
 * the panel, then the recess with two item views and the sticker, and leaves the texts and the buy
 * button to helpers. Both item views lie in the same place, because the presenter activates only
 * one of them for an offer. Whatever depends on the offer starts out empty and is filled by the
 * presenter's Setup and SetupAdditionalMoves.
 */
using System.Numerics;
using Tilewind.Meta.Store;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Levels.OutOfMoves;

[Template("OutOfMovesBoosterOfferModal")]
internal static class OutOfMovesBoosterOfferTemplate
{
    private static readonly Vector2 s_size = new(900, 980);
    // Leaves room for the coins above.
    private static readonly Vector2 s_place = new(0, -74);
    /// <summary>
    /// Serves as the size of the recess and of each item in it, so the items cover it fully and
    /// overlap.
    /// </summary>
    private static readonly Vector2 s_recess = new(780, 420);
    private static readonly Vector2 s_button = new(620, 162);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<OutOfMovesBoosterOfferViewPresenter>(
        "MATCH3_BOOSTERIAP_POPUP_TITLE",
        s_size,
        (view, panel) =>
        {
            // Relies on ui.Modal having given the panel a child of this name.
            Transform ribbon = panel.Transform.Find("Ribbon")!;
            view._stagePalette = ui.DressByStage(panel, ribbon.SceneObject);
            view._title = LookModals.TitleOf(panel);
            SceneObject recess = ui.LitRecess(panel, "Recess", s_recess, new(0, 170)).SceneObject;
            view._marketItemHammer = AddItem(ui, recess, "Shovel", 290);
            view._marketItem = AddItem(ui, recess, "Booster", 260);
            UiText sticker = ui.Badge(recess, "Sticker", size: 120, at: new(250, 110));
            // Badge returns its text, so the parent is taken as the holder. Switching the holder
            // off hides the whole sticker and not just the number.
            view._stickerHolder = sticker.Transform.Parent!.SceneObject;
            view._additionalMovesBadgeText = sticker.SceneObject.Add<LocalizedTextPro>();
            AddTexts(ui, view, panel);
            AddButton(ui, view, panel);
        },
        at: s_place);

    private static MarketItemView AddItem(UiBuilder ui, SceneObject recess, string name, float size)
    {
        SceneObject item = ui.Object(recess, name, s_recess);
        UiImage icon = ui.Icon(item, "Icon", "", size, new(0, 36));
        UiText count = ui.Value(item, "Count", "", TextStyle.Amount with { Size = 64 }, new(300, 80), new(0, -152));
        return item.Add<MarketItemView>(view =>
        {
            view._icon = icon.SceneObject.Add<AsyncLoadableImage>();
            view._countText = count;
            // A count of 3 reads "x3".
            view._countTextStringFormat = "x{0}";
        });
    }

    private static void AddTexts(UiBuilder ui, OutOfMovesBoosterOfferViewPresenter view, SceneObject panel)
    {
        UiText description = ui.Paragraph(panel, "Description", "", TextStyle.Lead, new(760, 110), new(0, -118));
        view._description = description.SceneObject.Add<LocalizedTextPro>();
        UiText moves = ui.Label(
            panel, "Moves", "OUT_OF_MOVES_BOOSTER_OFFER_PLUS_MOVES", TextStyle.Heading, new(760, 60), new(0, -204));
        // The text is its own holder, so the presenter hides the line by switching this object
        // off. The label has a text id and already carries the localized component, whereas the
        // description above needs one added.
        view._additionalMovesTextHolder = moves.SceneObject;
        view._additionalMovesText = moves.SceneObject.Get<LocalizedTextPro>()!;
    }

    private static void AddButton(UiBuilder ui, OutOfMovesBoosterOfferViewPresenter view, SceneObject panel)
    {
        LookButton button = ui.MainButton(panel, "BuyButton", "", s_button.X, new(0, -330));
        // The price takes the place of the caption, so the empty label is switched off.
        button.Label!.SceneObject.SetActive(false);
        view._buyButton = button;
        // The price is 81 high, half the button, and 540 wide, which leaves 40 free on either
        // side.
        view._priceComponent = ui.PriceEntry(button.SceneObject, s_button.Y * 0.5f, s_button.X - 80, new(0, 8));
    }
}
