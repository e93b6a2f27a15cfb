/*
 * Builds one description template for each booster in s_pictures, with a square picture on the
 * left and the name and text to its right. The keys of the dictionary are the template names, and
 * they carry the same prefix that BoostDescriptionIcon puts before a booster id when it loads. A
 * new booster therefore needs an entry here under that prefix, or Build fails on the lookup.
 */
using System.Numerics;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Help;

/// <summary>The description templates of the in-level boosters.</summary>
[TemplateFamily]
internal static class BoostDescriptionTemplates
{
    private static readonly Dictionary<string, string> s_pictures = new()
    {
        [BoostDescriptionIcon.PrefabPrefix + InventoryBoosters.ShovelBooster] = "booster-shovel",
        [BoostDescriptionIcon.PrefabPrefix + InventoryBoosters.HorizontalBooster] = "booster-plane",
        [BoostDescriptionIcon.PrefabPrefix + InventoryBoosters.VerticalBooster] = "booster-anchor",
        [BoostDescriptionIcon.PrefabPrefix + "reshuffle"] = "booster-wind",
        [BoostDescriptionIcon.PrefabPrefix + InventoryBoosters.LineCrushBooster] = "line_breaker",
    };

    public static IEnumerable<string> Names => s_pictures.Keys;

    public static SceneObject Build(UiBuilder ui, string name)
    {
        Vector2 size = BoostDescriptionPanelTemplate.Room;
        SceneObject root = ui.Root(size: size);
        // Positions are offsets from the centre. With a room of 900 by 196 the picture is 196 wide
        // and its centre lies at (196 - 900) / 2 = -352, so it touches the left edge at -450.
        float left = (size.Y - size.X) / 2;
        ui.Icon(root, "Picture", s_pictures[name], size.Y, new Vector2(left, 0));
        // The texts get what the picture and a gap of 36 leave: 900 - 196 - 36 = 668. Their centre
        // at (900 - 668) / 2 = 116 makes them end at the right edge, 450.
        float width = size.X - size.Y - 36;
        float middle = (size.X - width) / 2;
        TextStyle title = TextStyle.Amount with { Color = LookColors.Name, Size = 60 };
        UiText label = ui.Label(
            root, "Name", "GENERIC_OK", title, new Vector2(width, 84), new Vector2(middle, 48), TextAlignment.MiddleLeft);
        UiText text = ui.Paragraph(
            root,
            "Description",
            "GENERIC_OK",
            TextStyle.Lead,
            new Vector2(width, 100),
            new Vector2(middle, -40),
            TextAlignment.MiddleLeft);
        root.Add<BoostDescription>(description =>
        {
            description._nameText = [label.SceneObject.Get<LocalizedTextPro>()!];
            description._descriptionText = text.SceneObject.Get<LocalizedTextPro>()!;
        });
        return root;
    }
}
