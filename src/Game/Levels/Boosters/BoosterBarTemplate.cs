/*
 * Builds the booster row, sized for four buttons side by side, and gives it a
 * BoostButtonsController, which adds the buttons later. The pictures are collected in
 * BoostResources first, because the controller is handed that component when it is added.
 */
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Boosters;

[Template(Name)]
internal static class BoosterBarTemplate
{
    public const string Name = "BoosterBar";

    private const float Spacing = 22;
    private const int Places = 4;

    private static readonly (BoosterItem Item, string Picture)[] s_pictures =
    [
        (BoosterItem.Shovel, "booster-shovel"),
        (BoosterItem.Horizontal, "booster-plane"),
        (BoosterItem.Vertical, "booster-anchor"),
        (BoosterItem.Reshuffle, "booster-wind"),
        (BoosterItem.CreateLineBreaker, "line_breaker"),
    ];

    public static SceneObject Build(UiBuilder ui)
    {
        // Four buttons of 164 and three gaps of 22 give a width of 656 + 66 = 722.
        var size = new Vector2((BoostButtonTemplate.Size * Places) + (Spacing * (Places - 1)), BoostButtonTemplate.Size);
        SceneObject root = ui.Root(size: size);
        root.NameForTutorials(Match3Element.HelpingHands);
        root.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (Spacing, Alignment.MiddleCenter));
        BoostResources resources = root.Add<BoostResources>();
        foreach ((BoosterItem item, string picture) in s_pictures)
        {
            // A picture that is not found leaves its booster without an entry, instead of storing
            // null.
            if (LookPictures.Find(picture) is { } sprite)
                resources.BoosterItems[item] = sprite;
        }

        root.Add<BoostButtonsController>(bar => bar._boostResources = resources);
        return root;
    }
}
