/*
 * Adds composite interface pieces to a GallerySheet, built from its Panel, Picture and Text. Later
 * calls lie over earlier ones, so the order of calls within a method is also the stacking order.
 * EventButton combines RoundButton, Plate and Badge, while Button, Counter and Bar return one of
 * their parts for the caller to adjust.
 */
namespace Tilewind.DevTools.Gallery;

/// <summary>The buttons, counters and plates that every screen is made of.</summary>
internal static class GalleryPieces
{
    public static UiImage Button(
        this GallerySheet sheet, string kind, float x, float y, float width, float height, string label, float size)
    {
        // The border scale follows the height, so the corners keep their proportion to the button
        // whatever its width.
        UiImage button = sheet.Panel("button-" + kind, x, y, width, height, height / 134);
        sheet.Text(label, x + (width / 2), y + (height * 0.45f), size, Ink.Green, room: width - 60);
        return button;
    }

    public static void RoundButton(this GallerySheet sheet, float x, float y, float size, string icon, float share = 0.62f)
    {
        sheet.Panel("button-round", x, y, size, size * 1.016f, size / 128);
        sheet.Picture(icon, x + (size / 2), y + (size * 0.46f), size * share);
    }

    /// <summary>
    /// Takes its centre, unlike RoundButton, whose x and y are the upper left corner.
    /// </summary>
    public static void Badge(this GallerySheet sheet, float centerX, float centerY, string count, float size = 58)
    {
        sheet.Panel("badge", centerX - (size / 2), centerY - (size / 2), size, size, size / 62);
        sheet.Text(count, centerX, centerY, size * 0.56f, Ink.Light, room: size * 2);
    }

    public static void Plate(this GallerySheet sheet, float centerX, float centerY, string text, float width)
    {
        sheet.Panel("tooltip", centerX - (width / 2), centerY - 23, width, 46, 0.46f);
        sheet.Text(text, centerX, centerY, 29, Ink.Light, isHeading: false, room: width);
    }

    public static void EventButton(
        this GallerySheet sheet, float x, float y, string icon, string under, float width, string? badge = null)
    {
        sheet.RoundButton(x, y, 128, icon, 0.7f);
        sheet.Plate(x + 64, y + 128, under, width);
        if (badge is not null)
            sheet.Badge(x + 116, y + 14, badge, 52);
    }

    public static UiText Counter(
        this GallerySheet sheet, float x, float y, float width, string icon, string text, bool hasPlus = false)
    {
        sheet.Panel("capsule", x + 30, y + 12, width - 30, 76, 0.95f);
        // The text is centred between the icon and this limit: at x 616 and width 304 with a plus,
        // right is 854, the centre 781 and the room 146.
        float right = hasPlus ? x + width - 66 : x + width - 16;
        UiText label = sheet.Text(text, (x + 92 + right) / 2, y + 50, 42, Ink.Dark, room: right - x - 92);
        sheet.Picture(icon, x + 46, y + 49, 96);
        if (hasPlus)
            sheet.Picture("plus", x + width - 26, y + 50, 76);

        return label;
    }

    public static UiImage Bar(this GallerySheet sheet, float x, float y, float width, float height, float share, string text)
    {
        float scale = height / 64;
        float room = width - (18 * scale);
        sheet.Panel("bar", x, y, width, height, scale);
        // Even a share of 0 shows a fill as wide as it is high. At 580 x 62 and 7/15 the scale is
        // about 0.97, the room 562.6 and the fill 262.5 wide.
        float filled = Math.Max(46 * scale, room * share);
        UiImage fill = sheet.Panel("bar-fill", x + (9 * scale), y + (9 * scale), filled, 46 * scale, scale);
        sheet.Text(text, x + (width / 2), y + (height / 2), 36, Ink.Dark, room: width);
        return fill;
    }

    public static void Avatar(this GallerySheet sheet, string face, float x, float y, float size)
    {
        // The face goes first so that the frame lies over its edge.
        sheet.Picture(face, x + (size / 2), y + (size * 0.49f), size * 0.88f);
        sheet.Panel("frame-avatar", x, y, size, size * 1.015f, size / 132);
    }
}
