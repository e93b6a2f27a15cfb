/*
 * Builds the small goal item for modals, with a picture above a line that holds either the count
 * or a check, and hands the parts to GoalItemWithStatusComponent, which chooses between the two.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Goals;

[Template(Name)]
internal static class GoalItemWithStatusTemplate
{
    public const string Name = "GoalItemWithStatus";

    private const float IconSize = 90;
    private const float TextGap = 12;

    private static readonly Vector2 s_size = new(196, 148);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        root.Add<UiLayoutItem>(static item => (item.PreferredWidth, item.PreferredHeight) = (s_size.X, s_size.Y));
        UiImage icon = ui.Icon(root, "Icon", "", IconSize, new(0, 25));
        // The width is relative to the stretched anchors set below: -12 makes the text 184 wide in
        // an item of 196.
        UiText number = ui.Value(root, "Number", "", TextStyle.Amount with { Size = 38 }, new(-TextGap, 48), new(0, -43));

        // The text follows the width of the item, which is narrower in a row of many goals.
        (number.Rect.AnchorMin, number.Rect.AnchorMax) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f));
        // Lies over the number, as the component never shows both.
        UiImage check = ui.Icon(root, "Check", "check", 56, new(0, -42));
        root.Add<GoalItemWithStatusComponent>(item =>
        {
            item._icon = icon;
            item._number = number;
            item._checkmark = check.SceneObject;
        });
        return root;
    }
}
