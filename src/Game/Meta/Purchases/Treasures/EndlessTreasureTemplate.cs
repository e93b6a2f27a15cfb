/*
 * Builds the modal of the endless treasure and gives its view the parts and looks it works with.
 * Build makes the frame, the column and one hidden card that serves as template; AddCard fills the
 * fields that EndlessTreasureItem expects. The card's texts, colours and height in the column are
 * only initial here, since the item sets them in Setup and ShowAt.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Purchases.Treasures;

[Template("EndlessTreasureModal")]
internal static class EndlessTreasureTemplate
{
    private static readonly Vector2 s_card = new(820, 276);
    /// <summary>
    /// Shared by the reward list and the chest, which can overlap because a card shows one or the
    /// other.
    /// </summary>
    private static readonly Vector2 s_contents = new(-170, 4);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<EndlessTreasureViewPresenter>(
        "ENDLESS_TREASURE_TITLE",
        new(960, 1240),
        (view, panel) =>
        {
            ui.Paragraph(panel, "Description", "ENDLESS_TREASURE_DESC", TextStyle.Lead, new(800, 100), new(0, 450));
            // At 900 high, the column fits three cards at the item's pitch of 300.
            SceneObject cards = ui.Object(panel, "Cards", new(820, 900), new(0, -80));
            view._root = cards.Transform;
            view._itemTemplate = AddCard(ui, cards);
            // The order is the colour order of the column: position 0 is gold, 1 blue, 2 purple,
            // and 3 would be gold again.
            view._endlessTreasureColorsConfig = new([ColorsOf("gold"), ColorsOf("blue"), ColorsOf("purple")]);
            view._endlessTreasureVisualConfig = Chests();
        });

    /// <summary>
    /// Derives the looks from the enum, so a new VisualType gets one without a change here, but
    /// needs a picture named after it. None is left out, as it stands for no chest.
    /// </summary>
    public static EndlessTreasureVisualConfig Chests() =>
        new([.. Enum.GetValues<VisualType>().Except([VisualType.None]).Select(LookOf)]);

    private static ColorSet ColorsOf(string color) =>
        new(LookPictures.Find($"treasure-border-{color}"), LookPictures.Find($"treasure-inner-{color}"));

    private static ChestLook LookOf(VisualType type)
    {
        string picture = $"chest-{type}".ToLowerInvariant();
        // One picture name serves both the card and the reward modal.
        return new ChestLook(type, LookPictures.Find(picture), new RewardViewOverride { Icon = picture });
    }

    private static EndlessTreasureItem AddCard(UiBuilder ui, SceneObject parent)
    {
        SceneObject card = ui.Object(parent, "Card", s_card);
        card.SetActive(false);
        return card.Add<EndlessTreasureItem>(item =>
        {
            item._group = card.Add<UiGroup>();
            item._borderSprite = ui.Piece(card, "Border", "treasure-border-gold");
            item._innerBgSprite = ui.Piece(card, "Inner", "treasure-inner-gold");
            // This second pair of pictures holds the colours of the position a card moves to;
            // ShowAt fades it in.
            item._borderSpriteTarget = ui.Piece(card, "NextBorder", "treasure-border-gold");
            item._innerBgSpriteTarget = ui.Piece(card, "NextInner", "treasure-inner-gold");
            item._rewardComponent = ui.Rewards(card, "Rewards", new(440, 200), s_contents, iconSize: 112);
            item._visualHolder = ui.Object(card, "Chest", new(220), s_contents);
            item._visualImage = ui.Icon(item._visualHolder, "Picture", "chest-wood", 220);
            item._infoButton = ui.IconButton(item._visualHolder, "InfoButton", "info", 68, new(120, 70));
            LookButton claim = ui.Button(card, "ClaimButton", "ENDLESS_TREASURE_CLAIM", new(290, 120), new(230, 0));
            (item._claimButton, item._buttonText) = (claim, claim.Label!.SceneObject.Get<LocalizedTextPro>()!);
            item._lock = ui.Icon(card, "Lock", "lock", 84, new(356, 58));
            // Kept empty, because ShowDiscount destroys whatever is below it. The badge template
            // is therefore built on the card instead.
            item._badgeRoot = ui.Object(card, "Badge", Vector2.Zero, new(-320, 124)).Transform;
            UiText discount = ui.Tag(card, "Discount", "", 160);
            // The tag's text is returned, but its parent is what has to be copied, so that the
            // whole badge comes along.
            item._badgeTemplate = discount.Transform.Parent!.SceneObject;
            // Stays hidden itself; ShowDiscount activates the copies.
            item._badgeTemplate.SetActive(false);
            item._badgeTemplate.Add<EndlessTreasureItemDiscountBadge>(badge => badge._badgeDiscountText = discount);
        });
    }
}
