/*
 * Lays out eight round buttons over a dimmer, four to a row, each with a badge or dot fed by its
 * own notifier. The samples put counts without a reward in the first row and counts with one in
 * the second.
 */
using System.Numerics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Gallery;

/// <summary>Badges and dots in both looks, on round buttons.</summary>
internal static class BadgesPage
{
    private const float Spacing = 200;

    /// <summary>
    /// A reward of -1 means none and picks the mail icon; a positive one picks the gift.
    /// </summary>
    private static readonly (int Status, int Reward, bool IsDot)[] s_samples =
    [
        (1, -1, false), (9, -1, false), (10, -1, false), (1, -1, true),
        (1, 1, false), (3, 3, false), (12, 12, false), (1, 1, true),
    ];

    [GalleryPage("badges")]
    public static void Build(GallerySheet sheet)
    {
        var ui = new UiBuilder();
        ui.Dimmer(sheet.Root);
        foreach ((int index, (int status, int reward, bool isDot)) in s_samples.Index())
        {
            // Centres the 4 by 2 grid on the origin. Index 5 is column 1 of row 1, so it lands at
            // (-0.5, -0.5) * 200 = (-100, -100). The row relies on integer division.
            var place = new Vector2((index % 4) - 1.5f, 0.5f - (index / 4)) * Spacing;
            LookButton button = ui.RoundButton(sheet.Root, "Button", reward > 0 ? "gift" : "mail", at: place);
            var notifier = new BaseNotifier();
            notifier.SetNotifier(status, reward);
            ui.Notifier(button.SceneObject, at: new Vector2(54, 54), isDot: isDot).Init(notifier);
        }
    }
}
