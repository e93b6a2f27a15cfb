using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Gallery;

/// <summary>The store with its tabs, an offer, piles of coins and boosters.</summary>
internal static class StorePage
{
    private static readonly (string Icon, string Amount, string Price)[] s_piles =
        [("coin", "1000", "€0.99"), ("coins", "2750", "€2.49"), ("coins", "6000", "€4.99")];

    private static readonly (string Icon, string Name, string Text, string Price)[] s_boosters =
        [("booster-shovel", "Shovel", "Digs out one tile", "450"), ("booster-plane", "Paper plane", "Clears a row", "600")];

    private static readonly (string Icon, string Amount)[] s_trunk =
        [("coin", "5000"), ("life", "3 h"), ("bomb", "3"), ("color_bomb", "3")];

    [GalleryPage("look-store")]
    public static void Build(GallerySheet sheet)
    {
        SceneObject canvas = sheet.Root;
        var ui = new UiBuilder();
        SceneObject modal = ui.Object(canvas, "Store");
        ui.Dimmer(modal);
        ui.Capsule(modal, "Lives", "life", "18:24", 224, new(-268, 881));
        ui.Capsule(modal, "Coins", "coin", "12.4K", 300, new(228, 881));

        SceneObject panel = ui.Panel(modal, "Panel", new(1008, 1416), new(0, -204)).SceneObject;
        AddOffer(ui, panel);
        for (int i = 0; i < s_piles.Length; i++)
        {
            (string icon, string amount, string price) = s_piles[i];
            SceneObject card = ui.Row(panel, amount, new(286, 372), new((i - 1) * 304, -40)).SceneObject;
            ui.Icon(card, "Picture", icon, icon == "coin" ? 128 : 170, new(0, 76));
            ui.Value(card, "Amount", amount, TextStyle.Amount, at: new(0, -32));
            ui.Button(card, "Buy", price, new(236, 92), new(0, -120));
        }

        for (int i = 0; i < s_boosters.Length; i++)
        {
            (string icon, string name, string text, string price) = s_boosters[i];
            SceneObject row = ui.Row(panel, name, new(894, 168), new(0, -330 - (i * 192))).SceneObject;
            ui.Icon(row, "Picture", icon, 124, new(-342, 4));
            ui.Label(row, "Name", name, TextStyle.Heading, new(400, 60), new(-60, 28), TextAlignment.MiddleLeft);
            ui.Label(row, "Text", text, TextStyle.Label, new(400, 60), new(-60, -26), TextAlignment.MiddleLeft);
            ui.Button(row, "Buy", price, new(236, 96), new(300, 4), icon: "coin");
        }

        AddTabs(ui, modal);
        ui.Ribbon(ui.Object(modal, "Head", new(996, 0), new(0, 738)), "Store", 560);
        ui.IconButton(modal, "Close", "close", 118, new(463, 738));
    }

    private static void AddTabs(UiBuilder ui, SceneObject modal)
    {
        UiToggleGroup tabs = ui.Tabs(modal, "Tabs", new(876, 112), new(0, 556));
        ui.Tab(tabs, "Offers", "Offers", "gift").IsOn = true;
        ui.Tab(tabs, "Coins", "Coins", "coin");
        ui.Tab(tabs, "Boosters", "Boosters", "booster-shovel");
        ui.Tab(tabs, "Lives", "Lives", "life");
    }

    private static void AddOffer(UiBuilder ui, SceneObject panel)
    {
        SceneObject card = ui.Piece(panel, "Offer", "card-offer", new(894, 414), new(0, 414)).SceneObject;
        ui.Icon(card, "Coins", "coins", 230, new(-116, -88));
        ui.Icon(card, "Trunk", "chest", 290, new(-250, 2));
        ui.Label(card, "Name", "Captain's trunk", TextStyle.Gold, new(420, 80), new(198, 140));
        for (int i = 0; i < s_trunk.Length; i++)
        {
            (string icon, string amount) = s_trunk[i];
            ui.Chip(card, amount, icon, amount, new(192, 72), new(96 + (i % 2 * 204), 58 - (i / 2 * 84)));
        }

        ui.Button(card, "Buy", "€4.99", new(396, 98), new(198, -128));
        ui.Tag(card, "Tag", "Best value", 224, new(-306, 202));
    }
}
