/*
 * Composes a still picture of the harbour screen from scene parts and gallery pieces, with fixed
 * texts and numbers. Build works from back to front: the scene, the gloom over it, the guide, then
 * the controls, so moving a call changes what covers what. Coordinates are those of the 1080 x
 * 1920 sheet, while scene parts bring their own place.
 */
namespace Tilewind.DevTools.Gallery;

/// <summary>The harbour with everything that the player sees around it between two levels.</summary>
internal static class HarbourPage
{
    /// <summary>
    /// Equals the share of -old names among the seven -new and -old parts of s_scene, but is not
    /// computed from them, so a change there must be repeated here.
    /// </summary>
    private const float OpenShare = 3 / 7f;

    /// <summary>
    /// Listed from back to front, since each part is drawn over those before it.
    /// </summary>
    private static readonly string[] s_scene =
    [
        "harbour-0-sky", "harbour-1-hills", "harbour-2-sea", "harbour-light-new", "harbour-3-quay", "harbour-bakery-new",
        "harbour-post-new", "harbour-cafe-old", "harbour-lamps-old", "harbour-boat-new", "harbour-pier-old", "harbour-8-shore",
    ];

    private static readonly (string Icon, string Label, string? Badge)[] s_tabs =
    [
        ("map", "Journal", null),
        ("trophy", "Ranks", null),
        ("flag", "Marisol", null),
        ("team", "Team", "3"),
        ("cards", "Cards", "1"),
    ];

    public static void Build(GallerySheet sheet)
    {
        foreach (string part in s_scene)
            sheet.ScenePart(part);

        // The alpha comes to 3/7 x 0.75, about 0.32.
        sheet.ScenePart("harbour-gloom").Alpha = OpenShare * 0.75f;
        sheet.Picture("guide", 908, 1306, 250);
        AddEvents(sheet);
        AddSpeech(sheet);
        AddFoot(sheet);
        AddTop(sheet);
        AddDock(sheet, chosen: 2);
    }

    private static void AddEvents(GallerySheet sheet)
    {
        sheet.EventButton(24, 168, "trophy", "2d 4h", 132, "2");
        sheet.EventButton(24, 344, "gift", "Claim", 132, "1");
        // The right column mirrors the left: 928 plus the button's 128 leaves a margin of 24.
        sheet.EventButton(928, 168, "chest", "5h 12m", 140);
        sheet.EventButton(928, 344, "mail", "Inbox", 132, "3");
    }

    private static void AddSpeech(GallerySheet sheet)
    {
        sheet.Panel("bubble", 612, 1004, 436, 154);
        sheet.Picture("bubble-tail", 880, 1178, 62);
        sheet.Paragraph("We have the stars. Let's reopen the café!", 634, 1004, 392, 138, 36, Ink.Body);
    }

    private static void AddFoot(GallerySheet sheet)
    {
        // The float suffix matters, as 7 / 15 in integers would be 0. The caption is separate and
        // must be changed along with the share.
        sheet.Bar(250, 1462, 580, 62, 7 / 15f, "7/15");
        // The star and the gift come after the bar because they overlap its two ends, at 250 and
        // 830.
        sheet.Picture("star", 254, 1490, 96);
        sheet.Picture("gift", 836, 1486, 100);

        sheet.RoundButton(44, 1552, 152, "hammer");
        sheet.Badge(184, 1566, "2");
        sheet.Plate(120, 1690, "Build", 132);
        sheet.RoundButton(884, 1552, 152, "passport");
        sheet.Plate(960, 1690, "Passport", 156);
        sheet.Button("primary", 260, 1548, 560, 162, "Level 128", 72);
    }

    private static void AddTop(GallerySheet sheet)
    {
        sheet.Avatar("avatar-1", 24, 24, 112);
        sheet.Counter(160, 30, 224, "life", "18:24");
        // Stands on the life icon, whose centre is at 160 + 46 = 206, so it must follow that
        // counter.
        sheet.Text("4", 206, 77, 42, Ink.Heart);
        sheet.Counter(412, 30, 176, "star", "5");
        sheet.Counter(616, 30, 304, "coin", "12.4K", hasPlus: true);
        sheet.RoundButton(952, 28, 104, "settings", 0.66f);
    }

    private static void AddDock(GallerySheet sheet, int chosen)
    {
        sheet.Panel("dock", 0, 1768, 1080, 152);
        for (int i = 0; i < s_tabs.Length; i++)
        {
            (string icon, string label, string? badge) = s_tabs[i];
            // Five tabs of 216 fill the width of 1080, so a sixth needs a new step. Tab 2 is
            // centred at 108 + 432 = 540, the middle of the sheet.
            float center = 108 + (i * 216);
            bool isChosen = i == chosen;
            // The highlight starts 34 above the dock and ends with it at 1920; it is drawn before
            // the icon and label so that they stay on top.
            if (isChosen)
                sheet.Panel("dock-on", center - 112, 1734, 224, 186);

            sheet.Picture(icon, center, isChosen ? 1804 : 1830, isChosen ? 112 : 88);
            Ink ink = isChosen ? Ink.Body : Ink.Light;
            sheet.Text(label, center, isChosen ? 1884 : 1890, isChosen ? 34 : 29, ink, isHeading: false);
            if (badge is not null)
                sheet.Badge(center + 50, 1796, badge, 50);
        }
    }
}
