/*
 * Draws the modal of a race with five fixed racers, a goal text and a button to go on. Build makes
 * the frame and calls AddRow once for each racer, which takes everything in the row from the
 * racer's place in s_racers.
 */
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Gallery;

/// <summary>The modal of a race between players.</summary>
internal static class RacePage
{
    /// <summary>
    /// Has to stay sorted by stars, most first, because the rank is the index plus one and is not
    /// worked out from the stars. The player is expected at index 1.
    /// </summary>
    private static readonly (string Face, string Name, int Stars, string? Prize)[] s_racers =
    [
        ("avatar-2", "Bruno", 14, "chest"),
        ("avatar-1", "You", 11, "gift"),
        ("avatar-3", "Mika", 9, "coins"),
        ("avatar-4", "Leo", 6, null),
        ("avatar-5", "Pia", 2, null),
    ];

    [GalleryPage("look-race")]
    public static void Build(GallerySheet sheet)
    {
        SceneObject canvas = sheet.Root;
        var ui = new UiBuilder();
        SceneObject modal = ui.Object(canvas, "Race");
        ui.Dimmer(modal);
        SceneObject panel = ui.Panel(modal, "Panel", new(984, 1416), new(0, 4)).SceneObject;
        ui.IconButton(panel, "Info", "info", 88, new(-376, 584));
        ui.TimePlate(panel, "Time", "1d 6h", at: new(0, 580));
        ui.Label(panel, "Goal", "First to 20 stars wins the trunk!", TextStyle.Lead, at: new(0, 503));
        for (int i = 0; i < s_racers.Length; i++)
            AddRow(ui, panel, i);

        ui.MainButton(panel, "Continue", "Continue", 500, new(0, -566));
        ui.Ribbon(panel, "Regatta", 610);
        ui.CloseButton(panel);
    }

    /// <summary>
    /// Counts place from 0. Rows are 164 high and 184 apart, so 20 units stay free; the first is at
    /// 376 and the fifth at -360.
    /// </summary>
    private static void AddRow(UiBuilder ui, SceneObject panel, int place)
    {
        (string face, string name, int stars, string? prize) = s_racers[place];
        SceneObject row = ui.Row(panel, name, new(870, 164), new(0, 376 - (place * 184)), isOwn: place == 1).SceneObject;
        // The first three ranks are gold and the others plain, whether or not they have a prize.
        TextStyle rank = place < 3
            ? TextStyle.Gold with { Size = 56, Color = Tint.Parse("FFD76A"), Foot = Tint.Parse("F79A1E") }
            : TextStyle.Amount with { Size = 56, Color = LookColors.SecondLine };
        ui.Value(row, "Rank", $"{place + 1}", rank, new(80, 90), new(-386, 0));
        ui.Avatar(row, "Avatar", face, 114, new(-287, 2));
        ui.Label(row, "Name", name, TextStyle.Heading with { Size = 36 }, new(412, 60), new(3, 32), TextAlignment.MiddleLeft);
        // The divisor is a float because whole numbers would give 0 for any count below 20; 14
        // stars give 0.7.
        ui.Bar(row, "Bar", 420, new(6, -28), 52, stars / 20f, $"{stars}/20");
        if (prize is not null)
            ui.Icon(row, "Prize", prize, 108, new(358, 4));
    }
}
