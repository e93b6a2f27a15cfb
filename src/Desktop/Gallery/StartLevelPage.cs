/*
 * Draws a still picture of the modal that precedes a hard level, with fixed texts and numbers.
 * Build dims the background and adds the lives, then AddLevel fills the large panel with rewards,
 * boosters, streak and buttons, and AddRace adds a smaller panel with three racers. They share one
 * UiBuilder and hang their panels on the same modal object.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Text;
using Engine.Ui;
using Tilewind.Ui.Look;

namespace Tilewind.Desktop.Gallery;

/// <summary>The modal before a hard level.</summary>
internal static class StartLevelPage
{
    /// <summary>
    /// The order is that of the rows from left to right. AddRace marks the second entry as the
    /// player's own, so "You" must stay in the middle.
    /// </summary>
    private static readonly (string Face, string Name, string Stars)[] s_racers =
        [("avatar-2", "Bruno", "14"), ("avatar-1", "You", "11"), ("avatar-3", "Mika", "9")];

    public static void Build(SceneObject canvas)
    {
        var ui = new UiBuilder();
        SceneObject modal = ui.Object(canvas, "StartLevel");
        ui.Dimmer(modal);
        ui.Capsule(modal, "Lives", "life", "18:24", 224, new(-268, 881));
        AddLevel(ui, modal);
        AddRace(ui, modal);
    }

    private static void AddLevel(UiBuilder ui, SceneObject modal)
    {
        SceneObject panel = ui.Panel(modal, "Panel", new(960, 1128), new(0, 124), PanelKind.Hard).SceneObject;
        ui.Label(panel, "Difficulty", "Hard level", TextStyle.Heading, at: new(0, 433));
        SceneObject rewards = ui.Recess(panel, "Rewards", new(832, 156), new(0, 322)).SceneObject;
        ui.Reward(rewards, "Stars", "star", "1", 118, new(-250, 0));
        ui.Reward(rewards, "Coins", "coin", "50", at: new(4, 0));
        ui.Tag(rewards, "Bonus", "+25%", at: new(250, 0));

        ui.Label(panel, "Pack", "Pack your boosters", TextStyle.Heading, at: new(0, 186));
        // The three slots stand 264 apart and are 240 wide, which leaves 24 between them.
        ui.Slot(panel, "Line", "line_breaker", at: new(-264, 32), text: "3", size: 240);
        ui.Slot(panel, "Bomb", "bomb", state: SlotState.Chosen, size: 240, at: new(0, 32));
        ui.Slot(panel, "Globe", "color_bomb", state: SlotState.Empty, size: 240, at: new(264, 32));

        SceneObject streak = ui.Row(panel, "Streak", new(832, 128), new(0, -196)).SceneObject;
        ui.Icon(streak, "Wheel", "pinwheel", 108, new(-348, 2));
        ui.Label(streak, "Text", "Tailwind streak", TextStyle.Heading with { Size = 36 }, new(500, 60), new(-26, 28),
            TextAlignment.MiddleLeft);
        // The fill and its text are separate arguments and have to agree. The f matters: 2 / 3 in
        // whole numbers would be 0 and leave the bar empty.
        ui.Bar(streak, "Bar", 500, new(-26, -24), 46, 2 / 3f, "2/3");
        ui.Icon(streak, "Prize", "chest", 104, new(332, 4));

        // Measured from their centres, Free spans -416 to -146 and Play -118 to 416. Together they
        // take up the same 832 as the rewards and the streak, with a gap of 28.
        ui.Button(panel, "Free", "Free", new(270, 162), new(-281, -399), ButtonKind.Secondary, "video");
        ui.MainButton(panel, "Play", "Play", 534, new(149, -399));
        ui.Ribbon(panel, "Level 130", 640, PanelKind.Hard);
        ui.CloseButton(panel);
    }

    private static void AddRace(UiBuilder ui, SceneObject modal)
    {
        SceneObject panel = ui.Panel(modal, "Race", new(960, 326), new(0, -666)).SceneObject;
        ui.Label(panel, "Title", "Regatta", TextStyle.Heading with { Size = 46, IsHeading = true }, new(400, 70), new(-208, 94),
            TextAlignment.MiddleLeft);
        ui.Icon(panel, "Clock", "clock", 52, new(248, 96));
        ui.Value(panel, "Time", "1d 6h", TextStyle.Label, new(120, 60), new(334, 94));
        for (int i = 0; i < s_racers.Length; i++)
        {
            (string face, string name, string stars) = s_racers[i];
            // The rows sit at -282, 0 and 282; with a width of 267 they leave gaps of 15 and take
            // 831 of the panel's 960. A fourth racer would land at 564, outside the panel.
            SceneObject row = ui.Row(panel, name, new(267, 144), new((i - 1) * 282, -27), isOwn: i == 1).SceneObject;
            ui.Avatar(row, "Avatar", face, 100, new(-66, 4));
            ui.Label(row, "Name", name, TextStyle.Heading with { Size = 34 }, new(130, 50), new(68, 24),
                TextAlignment.MiddleLeft);
            ui.Icon(row, "Star", "star", 46, new(24, -26));
            ui.Value(row, "Stars", stars, TextStyle.Amount with { Size = 38 }, new(80, 50), new(94, -27),
                TextAlignment.MiddleLeft);
        }
    }
}
