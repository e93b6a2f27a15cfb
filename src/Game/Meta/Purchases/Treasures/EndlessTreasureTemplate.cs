using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Purchases.Treasures;

[Template("EndlessTreasureModal")]
internal static class EndlessTreasureTemplate
{
    private static readonly Vector2 s_card = new(820, 276);
    private static readonly Vector2 s_contents = new(-170, 4);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<EndlessTreasureViewPresenter>(
        "ENDLESS_TREASURE_TITLE",
        new(960, 1240),
        (view, panel) =>
        {
            ui.Paragraph(panel, "Description", "ENDLESS_TREASURE_DESC", TextStyle.Lead, new(800, 100), new(0, 450));
            SceneObject cards = ui.Object(panel, "Cards", new(820, 900), new(0, -80));
            view._root = cards.Transform;
            view._itemTemplate = AddCard(ui, cards);
        });

    private static EndlessTreasureItem AddCard(UiBuilder ui, SceneObject parent)
    {
        SceneObject card = ui.Object(parent, "Card", s_card);
        card.SetActive(false);
        return card.Add<EndlessTreasureItem>(item =>
        {
            item._group = card.Add<UiGroup>();
            item._background = ui.Row(card, "Background", s_card);
            item._rewardComponent = ui.Rewards(card, "Rewards", new(440, 200), s_contents, iconSize: 112);
            item._visualHolder = ui.Object(card, "Chest", new(220), s_contents);
            item._visualImage = ui.LoadedIcon(item._visualHolder, "Picture", 220);
            item._infoButton = ui.IconButton(item._visualHolder, "InfoButton", "info", 68, new(120, 70));
            LookButton claim = ui.Button(card, "ClaimButton", "ENDLESS_TREASURE_CLAIM", new(290, 120), new(230, 0));
            (item._claimButton, item._buttonText) = (claim, claim.Label!.SceneObject.Get<LocalizedTextPro>()!);
            item._lock = ui.Icon(card, "Lock", "lock", 84, new(356, 58));
            item._badgeDiscountText = ui.Tag(card, "Discount", "", 160, new(-320, 124));
            item._badge = item._badgeDiscountText.Transform.Parent!.SceneObject;
        });
    }
}
