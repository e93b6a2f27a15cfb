/*
 * Lays out the two wheel modals and hands the finished parts to their presenters. Build picks the
 * screen by name, and that screen's Fill method completes the modal's view and panel. Both Fill
 * methods call AddWheel for the shared factory, wheel and odds card before they add their own
 * controls, and end by raising the odds card above them.
 */
using System.Numerics;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>The bonus wheel and the out-of-moves wheel.</summary>
[TemplateFamily]
internal static class WheelScreenTemplates
{
    private const string StoreWheel = "StoreGacha";
    private static readonly Vector2 s_panel = new(1000, 1520);
    private static readonly Vector2 s_panelPlace = new(0, -70);
    private static readonly Vector2 s_wheel = new(0, 96);
    /// <summary>
    /// Seen from the wheel's centre this is (392, 374), about 542 units away, so a round button of
    /// 104 clears the wheel's radius of 415. AddWheel mirrors X for the odds button.
    /// </summary>
    private static readonly Vector2 s_corner = new(392, 470);

    public static IReadOnlyList<string> Names { get; } = [StoreWheel, "OutOfMovesGacha"];

    /// <summary>
    /// Any name but the bonus wheel's builds the out-of-moves screen, so a new entry in Names needs
    /// its own case here.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => name == StoreWheel
        ? ui.Modal<StoreGachaViewPresenter>(
            "GACHA_STORE_TITLE", s_panel, (view, panel) => FillBonus(ui, view, panel), at: s_panelPlace)
        : ui.Modal<OutOfMovesGachaViewPresenter>(
            "GACHA_OOM_TITLE", s_panel, (view, panel) => FillOutOfMoves(ui, view, panel), at: s_panelPlace);

    private static void FillBonus(UiBuilder ui, StoreGachaViewPresenter view, SceneObject panel)
    {
        // SelectPrize tests the drawn prize against these flags: a booster gets the winning stop
        // of 2.7 seconds, a life the losing one of 1.8.
        view._gachaPrizeTypesToConsiderWinning = GachaPrizeType.Other | GachaPrizeType.Booster;
        (view._infoButton, view._oddsPanelCloseButton) =
            AddWheel(ui, view, panel, "GACHA_STORE_DESC", stopAt: -670, new GachaThemeableView());

        SceneObject holder = view._buddyGiftCardInfoHolder = ui.Object(panel, "GiftCardInfo");
        view._buddyGiftCardInfoButton = ui.RoundButton(holder, "GiftCardInfoButton", "gift-card-regular", 104, s_corner);
        SceneObject note = view._buddyGiftCardInfoPanel = ui.Recess(holder, "Note", new(860, 124), new(0, -400)).SceneObject;
        ui.Icon(note, "Card", "gift-card-regular", 116, new(-350, 0));
        ui.Paragraph(
            note, "Text", "GACHA_GIFT_CARD_INFO", TextStyle.Body with { Size = 32 }, new(680, 104), new(66, 0),
            TextAlignment.MiddleLeft);
        // The gift card parts were added after the odds card and would cover it, so this stays
        // last.
        view._oddsPanel.Transform.MoveToFront();
    }

    /// <summary>
    /// AddWheel fills the view's own themeable record here, which lets the view recolour the wheel
    /// later; the bonus screen's record is not handed to its view.
    /// </summary>
    private static void FillOutOfMoves(UiBuilder ui, OutOfMovesGachaViewPresenter view, SceneObject panel)
    {
        view._gachaPrizeTypesToConsiderWinning = GachaPrizeType.Moves;
        (view._infoButton, UiButton oddsButton) =
            AddWheel(ui, view, panel, "GACHA_OOM_DESC", stopAt: -620, view._gachaThemeableView);
        view._storeButton = ui.RoundButton(panel, "StoreButton", "coins", 104, s_corner);
        view._speechBubble = panel.Add<GenericSpeechBubble>(bubble =>
        {
            (bubble._infoSpeechBubbleObject, bubble._infoSpeechBubbleButton) = (view._oddsPanel.SceneObject, oddsButton);
            bubble._dependentObjects = [view._oddsPanel.SceneObject];
        });

        var size = new Vector2(370, 140);
        // Two offers of 370, the divider of 100 and two gaps of 8 take 856 of the 880 units.
        SceneObject row = ui.Object(panel, "Offers", new(880, 210), new(0, -566));
        row.Add<UiRow>(static added => (added.Spacing, added.Alignment) = (8, Alignment.MiddleCenter));
        view._purchaseHolder = AddOffer("Purchase", "GACHA_BUY_SPIN");
        view._buySpinButton = ui.Button(view._purchaseHolder, "BuySpinButton", "", size, new(0, -28));
        view._buySpinPriceComponent = ui.PriceEntry(view._buySpinButton.SceneObject, 64, size.X - 50, new(0, 6));

        view._orHolder = ui.Object(row, "Or", new(100, 210));
        view._orHolder.KeepSize(100, 210);
        ui.Label(view._orHolder, "Text", "GACHA_OR", TextStyle.Label, new(100, 60), new(0, -24));

        view._secondaryButtonHolder = AddOffer("Video", "GACHA_VIDEO_SPIN");
        view._secondaryButton = ui.Button(
            view._secondaryButtonHolder, "VideoButton", "AD_MODAL_WATCH", size, new(0, -28), ButtonKind.Secondary, "video");
        view._oddsPanel.Transform.MoveToFront();

        // The caption spans 50 to 102 and the button below it -98 to 42, both inside the height of
        // 210.
        SceneObject AddOffer(string name, string captionId)
        {
            SceneObject offer = ui.Object(row, name, new(size.X, 210));
            offer.KeepSize(size.X, 210);
            ui.Label(offer, "Caption", captionId, TextStyle.Name, new(size.X, 52), new(0, 76));
            return offer;
        }
    }

    /// <summary>Returns the buttons that open and close the odds.</summary>
    private static (UiButton Info, UiButton Close) AddWheel(
        UiBuilder ui,
        WheelScreenViewPresenter view,
        SceneObject panel,
        string descriptionId,
        float stopAt,
        GachaThemeableView themeable)
    {
        ui.Paragraph(panel, "Description", descriptionId, TextStyle.Lead, new(820, 100), new(0, 620));
        PrizesGOFactory factory = ui.PrizeFactory(panel);
        // stopAt counts from the wheel's centre, not the panel's: -670 with the centre at 96 puts
        // the bonus stop button at -574 in the panel.
        view._gachaWheelPresenter = ui.Wheel(panel, s_wheel, stopAt, themeable, factory);
        (view._oddsPanel, UiButton close) = ui.Odds(panel, factory, new(0, 120));
        return (ui.IconButton(panel, "OddsButton", "info", 92, s_corner with { X = -s_corner.X }), close);
    }
}
