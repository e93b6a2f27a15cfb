/*
 * Draws the parts of the interface side by side on one page, so that a change to the look can be
 * checked at a glance. Build makes the ground and then calls one method for each band, from the
 * buttons at the top to the icons at the foot. The bands share nothing but the builder and the
 * page. Places are fixed numbers measured from the middle, so a part that grows can run into its
 * neighbour without any layout to stop it.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Gallery;

/// <summary>Every part of the game's look in its states.</summary>
internal static class LookPage
{
    /// <summary>
    /// The 24 names fill two rows of twelve. One more would begin a third row at y -930, close to
    /// the foot of the page.
    /// </summary>
    private static readonly string[] s_icons =
    [
        "coin", "coins", "life", "star", "gift", "chest", "clock", "settings", "team", "cards", "map", "mail",
        "trophy", "lock", "check", "info", "play", "passport", "flag", "chat", "photo", "horn", "quiz", "video",
    ];

    [GalleryPage("look")]
    public static void Build(GallerySheet sheet)
    {
        SceneObject canvas = sheet.Root;
        var ui = new UiBuilder();
        SceneObject page = ui.Object(canvas, "Look");
        ui.Image(page, "Ground", null).Color = Tint.Parse("8FC4D6");
        AddButtons(ui, page);
        AddSurfaces(ui, page);
        AddCounters(ui, page);
        AddTexts(ui, page);
        AddIcons(ui, page);
    }

    private static void AddButtons(UiBuilder ui, SceneObject page)
    {
        ui.MainButton(page, "Main", "Continue", 420, new(-290, 850));
        ui.Button(page, "Second", "Free", new(280, 112), new(90, 850), ButtonKind.Secondary, "video");
        ui.Button(page, "Leave", "Leave", new(240, 112), new(380, 850), ButtonKind.Danger);
        ui.Button(page, "Price", "450", new(240, 100), new(-380, 710), icon: "coin");
        // SwitchOff takes the text that tells why the button is locked; the round button below
        // shows the same state in its other shape.
        ui.Button(page, "Off", "Locked", new(280, 112), new(-90, 710)).SwitchOff("Reach level 140");
        ui.RoundButton(page, "Settings", "settings", at: new(140, 710));
        ui.IconButton(page, "Close", "close", 118, new(290, 710));
        ui.RoundButton(page, "OffRound", "team", at: new(440, 710)).SwitchOff("Reach level 20");
    }

    private static void AddSurfaces(UiBuilder ui, SceneObject page)
    {
        PanelKind[] kinds = [PanelKind.Normal, PanelKind.Hard, PanelKind.SuperHard];
        for (int i = 0; i < kinds.Length; i++)
        {
            // The middle panel stands at 0 and the others 348 to each side; with a width of 320
            // that leaves 28 between them.
            SceneObject panel = ui.Panel(page, "Panel", new(320, 300), new((i - 1) * 348, 400), kinds[i]).SceneObject;
            ui.Ribbon(panel, "Title", 250, kinds[i]);
            ui.Recess(panel, "Recess", new(220, 70), new(0, 20));
            // Only the middle panel shows the row in its look for the player's own entry.
            ui.Row(panel, "Row", new(220, 90), new(0, -74), isOwn: i == 1);
        }

        SlotState[] states = [SlotState.Owned, SlotState.Empty, SlotState.Chosen, SlotState.Locked];
        for (int i = 0; i < states.Length; i++)
        {
            // A locked slot names the level that opens it, where the others show an amount.
            string text = states[i] == SlotState.Locked ? "Level 140" : "3";
            ui.Slot(page, "Slot", "bomb", 200, new(-390 + (i * 260), 100), states[i], text);
        }

        UiToggleGroup tabs = ui.Tabs(page, "Tabs", new(960, 110), new(0, -110));
        // One tab is switched on, so that the chosen and the plain look are both seen. The last
        // tab has no icon.
        ui.Tab(tabs, "Offers", "Offers", "gift").IsOn = true;
        ui.Tab(tabs, "Coins", "Coins", "coin");
        ui.Tab(tabs, "Lives", "Lives", "life");
        ui.Tab(tabs, "Text", "Text only");
    }

    private static void AddCounters(UiBuilder ui, SceneObject page)
    {
        ui.Capsule(page, "Lives", "life", "18:24", at: new(-400, -250));
        ui.Capsule(page, "Stars", "star", "5", 176, new(-170, -250));
        ui.Capsule(page, "Coins", "coin", "12.4K", 304, new(110, -250), hasPlus: true);
        ui.Badge(page, "Badge", "3", at: new(320, -250));
        ui.Tag(page, "Tag", "+25%", at: new(450, -250));
        // Covers both ends, empty and full, and a small share between. The text comes from the
        // same number: 0.1 gives "2/20" and 0.5 gives "10/20".
        float[] shares = [0, 0.1f, 0.5f, 1];
        for (int i = 0; i < shares.Length; i++)
            ui.Bar(page, "Bar", 230, new(-390 + (i * 260), -350), 56, shares[i], $"{shares[i] * 20}/20");
    }

    private static void AddTexts(UiBuilder ui, SceneObject page)
    {
        ui.Bubble(page, "Bubble", "Ahoy there, captain!", new(330, 110), new(-360, -460), tailAt: 80);
        ui.Tooltip(page, "Tooltip", "Reach level 140", new(330, 96), new(0, -460));
        ui.Plate(page, "Plate", "Passport", 156, new(262, -440));
        ui.TimePlate(page, "Time", "1d 6h", 170, new(444, -440));
        // The first switch is turned on and the second left as it is made.
        ui.Switch(page, "Switch", new(262, -530)).IsOn = true;
        ui.Switch(page, "Switch", new(444, -530));
        ui.Label(page, "Gold", "First-class landing", TextStyle.Gold, new(500, 80), new(-260, -610));
        ui.Reward(page, "Reward", "coin", "50", at: new(120, -610));
        ui.Avatar(page, "Avatar", "avatar-2", at: new(444, -640));
    }

    private static void AddIcons(UiBuilder ui, SceneObject page)
    {
        const int columns = 12;
        // The rest of the division picks the column and its whole part the row. Icon 13, "lock",
        // gets column 1 and row 1, so x is -484 + 88 = -396 and y is -730 - 100 = -830.
        for (int i = 0; i < s_icons.Length; i++)
            ui.Icon(page, s_icons[i], s_icons[i], 78, new Vector2(-484 + (i % columns * 88), -730 - (i / columns * 100)));
    }
}
