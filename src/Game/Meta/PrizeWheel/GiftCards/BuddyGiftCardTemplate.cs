/*
 * Builds the gift card modal in code and hands its objects to the fields of
 * BuddyGiftCardViewPresenter and BuddyGiftCardRewardView. Build adds the heads, the prize stage,
 * the description, the action button and the reject question to one panel. The objects for sending
 * and for receiving both exist there and partly share the same place, and the presenter's setup
 * methods choose which are visible. Texts created empty get their content from those setup
 * methods.
 */
using System.Numerics;
using Tilewind.Levels.Characters;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.GiftCards;

[Template("BuddyGiftCardModal")]
internal static class BuddyGiftCardTemplate
{
    private static readonly Vector2 s_panel = new(940, 1340);
    /// <summary>
    /// Shared by the amounts of the blocks; the coins use a larger copy.
    /// </summary>
    private static readonly TextStyle s_amount = TextStyle.Counter with { Size = 46, Edge = LookColors.ShadeEdge };

    /// <summary>
    /// Counted and timed boosters share one block. These uids become the icon keys that
    /// BuddyGiftCardRewardView looks up in the reward, so they must match the reward's keys. The
    /// first also names the block's object.
    /// </summary>
    private static readonly string[] s_boosters =
    [
        InventoryBoosters.LineCrushBooster, InventoryBoosters.BombBooster, InventoryBoosters.LightningStrikeBooster,
        InventoryItems.InfRocket, InventoryItems.InfBomb, InventoryItems.InfBolt,
    ];

    /// <summary>
    /// The title and button start with the sending texts; each setup sets them again for its own
    /// mode.
    /// </summary>
    public static SceneObject Build(UiBuilder ui) => ui.Modal<BuddyGiftCardViewPresenter>(
        "BUDDY_GIFT_CARD_SEND_TOP_TITLE",
        s_panel,
        (view, panel) =>
        {
            view._title = LookModals.TitleOf(panel);
            view._factory = ui.PrizeFactory(panel);
            AddHeads(ui, view, panel);

            // Children of the stage are placed relative to its centre at y = 110, so the reward
            // title at 236 sits at 346 on the panel. The stage is 620 high and spans -200 to 420.
            SceneObject stage = ui.PrizeStage(panel, new(810, 620), new(0, 110));
            view._rewardTitle = ui.Label(stage, "RewardTitle", "", TextStyle.Gold, new(720, 80), new(0, 236)).Localized();
            view._rewardSubtitle = ui
                .Label(
                    stage, "RewardSubtitle", "", TextStyle.Tip with { Edge = LookColors.ShadeEdge }, new(720, 60), new(0, -232))
                .Localized();
            // Empty until the presenter creates the prize in it for sending. The scale of 3
            // enlarges whatever is put inside, so the box of 150 covers 450.
            view._prizeHolder = ui.Object(stage, "Prize", new(150), new(0, -36)).Transform;
            view._prizeHolder.LocalScale = new Vector3(3);
            // Occupies the same stage as the prize holder. Only a received card shows it.
            view._rewardView = AddRewardView(ui, stage);

            view._descriptionTitle =
                ui.Paragraph(panel, "Description", "", TextStyle.Body, new(790, 150), new(0, -310)).Localized();
            LookButton action = ui.MainButton(panel, "ActionButton", "BUDDY_GIFT_CARD_SEND_BUTTON_TITLE", at: new(0, -500));
            (view._actionButton, view._buttonTitle) = (action, action.Label!.Localized());
            AddInfoPanel(ui, view, panel);
        });

    private static void AddHeads(UiBuilder ui, BuddyGiftCardViewPresenter view, SceneObject panel)
    {
        // Both heads share this place, which works because SetupGeneric shows exactly one of them.
        var place = new Vector2(0, 510);
        view._sendTitleHolder =
            ui.Paragraph(panel, "SendHead", "BUDDY_GIFT_CARD_SEND_HEAD", TextStyle.Heading, new(780, 120), place).SceneObject;

        SceneObject sender = view._receiveTitleHolder = ui.Object(panel, "Sender", new(780, 130), place);
        // The avatar spans x from -382 to -258 and the name from -230 to 390, which leaves a gap
        // of 28. Changing either size means moving the other.
        view._asyncAvatar = ui.PlayerAvatar(sender, "Avatar", 124, new(-320, 0));
        view._receiveTitle =
            ui.Paragraph(sender, "Name", "", TextStyle.Heading, new(620, 120), new(80, 0), TextAlignment.MiddleLeft).Localized();
    }

    private static BuddyGiftCardRewardView AddRewardView(UiBuilder ui, SceneObject stage)
    {
        SceneObject contents = ui.Object(stage, "Contents", new(740, 380));
        contents.Add<UiColumn>(static column => (column.Spacing, column.Alignment) = (16, Alignment.MiddleCenter));
        return contents.Add<BuddyGiftCardRewardView>(view =>
        {
            // The coin text gets a copy of the amount style at size 84; s_amount itself stays at
            // 46 for the blocks.
            view._regularCurrencyText = ui.Reward(contents, "Coins", "coins", "", 170);
            (s_amount with { Size = 84, EdgeWidth = 6 }).ApplyTo(view._regularCurrencyText);

            SceneObject others = view._otherCurrenciesHolder = ui.Object(contents, "Others", new(740, 170));
            // The row centres whichever blocks are active. The lives block discards its icon list
            // because its single icon needs no switching: the view toggles the whole holder.
            others.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (44, Alignment.MiddleCenter));
            (view._powerupsHolder, view._powerupsNumberText, view._powerupsIcons) = AddBlock(ui, others, PackContents.PowerUps);
            (view._boostersHolder, view._boostersNumberText, view._boostersIcons) = AddBlock(ui, others, s_boosters);
            (view._infiniteLivesHolder, view._infiniteLivesDurationText, _) = AddBlock(ui, others, [InventoryItems.InfLife]);
        });
    }

    /// <summary>
    /// Makes a column with a row of icons above one amount text. It needs at least one uid, since
    /// the first names the block.
    /// </summary>
    private static (SceneObject Holder, UiText Amount, List<StringSceneObjectPair> Icons) AddBlock(
        UiBuilder ui, SceneObject parent, IReadOnlyList<string> uids)
    {
        const float iconSize = 96;
        SceneObject block = ui.Object(parent, uids[0], new(iconSize, 170));
        block.Add<UiColumn>(static column => column.Alignment = Alignment.MiddleCenter);
        SceneObject row = ui.Object(block, "Icons", new(iconSize));
        // Negative spacing makes neighbouring icons overlap by 12: three icons take 3 * 96 - 2 *
        // 12 = 264.
        row.Add<UiRow>(static added => (added.Spacing, added.Alignment) = (-12, Alignment.MiddleCenter));
        // Each icon keeps its uid as the key, by which the view switches it on or off.
        List<StringSceneObjectPair> icons =
        [
            .. uids.Select(uid => new StringSceneObjectPair { Key = uid, Value = ui.Icon(row, uid, $"icon_{uid}").SceneObject }),
        ];
        icons.ForEach(static icon => icon.Value!.KeepSize(iconSize));
        return (block, ui.Value(block, "Amount", "", s_amount, new(iconSize, 60)), icons);
    }

    private static void AddInfoPanel(UiBuilder ui, BuddyGiftCardViewPresenter view, SceneObject panel)
    {
        var size = new Vector2(370, 124);
        // Spans y from -611 to -221, over the description and the action button, so the question
        // takes their place while it is open.
        SceneObject card = view._infoPanelHolder = ui.Piece(panel, "Question", "row", new(850, 390), new(0, -416)).SceneObject;
        // Starts hidden; the presenter opens it from the close button.
        card.SetActive(false);
        view._infoDescription = ui.Paragraph(card, "Text", "", TextStyle.Lead, new(760, 170), new(0, 84)).Localized();
        view._infoRejectButton =
            ui.Button(card, "RejectButton", "BUDDY_GIFT_CARD_REJECT", size, new(-198, -96), ButtonKind.Danger);
        LookButton keep = ui.Button(card, "KeepButton", "GENERIC_BACK", size, new(198, -96));
        // Ties the back button to keeping the card, so backing out of the question does not reject
        // it.
        keep.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        view._infoAcceptButton = keep;
    }
}
