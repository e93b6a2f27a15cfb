/*
 * Builds tab rows and on-off switches out of `UiToggle`. `Tabs` makes the row and its group, and
 * `Tab` then adds one tab at a time to that group. Both kinds of toggle keep the look of the "on"
 * state in a child object, which is passed as the toggle's `Mark`.
 */
using System.Numerics;

namespace Tilewind.Ui.Look;

/// <summary>Tabs on the upper edge of a panel, and switches.</summary>
public static class LookTabs
{
    /// <summary>A row of tabs of which one is chosen. Fill it with <see cref="Tab"/>.</summary>
    public static UiToggleGroup Tabs(this UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2? at = null)
    {
        SceneObject tabs = ui.Object(parent, name, size, at);
        tabs.Add<UiRow>(row =>
        {
            // Tabs are created without a size and get theirs from this row: three tabs in a width
            // of 900 share what two gaps of 20 leave, about 287 each.
            row.Spacing = 20;
            row.ExpandsWidths = true;
            row.ExpandsHeights = true;
        });
        return tabs.Add<UiToggleGroup>();
    }

    /// <summary>The chosen tab is paper and stands a bit higher than the others.</summary>
    public static UiToggle Tab(this UiBuilder ui, UiToggleGroup tabs, string name, string textId, string? icon = null)
    {
        const float rise = 18;
        const float foot = 44;
        SceneObject tab = ui.Piece(tabs.SceneObject, name, "tab").SceneObject;
        AddContent(ui, tab, textId, icon, TextStyle.Plate, iconSize: 58);
        UiImage chosen = ui.Piece(tab, "Chosen", "tab-on");
        // Negative insets let the chosen picture reach beyond its tab, 18 above and 44 below. It
        // covers the plain content, which is why text and icon are added to it again, larger.
        chosen.Rect.Fill(0, -foot, 0, -rise);
        chosen.CatchesPointer = false;
        AddContent(ui, chosen.SceneObject, textId, icon, TextStyle.Heading with { Size = 33 }, iconSize: 76);
        return tab.Add<UiToggle>(toggle => (toggle.Mark, toggle.Group) = (chosen.SceneObject, tabs));
    }

    /// <summary>A switch with a green and a grey end.</summary>
    public static UiToggle Switch(this UiBuilder ui, SceneObject parent, string name, Vector2? at = null, float width = 150)
    {
        UiImage off = ui.Icon(parent, name, "toggle-off", width, at);
        off.CatchesPointer = true;
        UiImage on = ui.Icon(off.SceneObject, "On", "toggle-on", width);
        return off.SceneObject.Add<UiToggle>(toggle => (toggle.Face, toggle.Mark) = (off, on.SceneObject));
    }

    /// <summary>
    /// With an icon, the text is centred at 24% of the tab's height and the icon at 64%; without
    /// one, the text is at half height.
    /// </summary>
    private static void AddContent(UiBuilder ui, SceneObject tab, string textId, string? icon, TextStyle style, float iconSize)
    {
        UiText label = ui.Label(tab, "Text", textId, style, new Vector2(0, style.Size * 1.5f));
        label.Rect.AnchorMin = new Vector2(0, icon is null ? 0.5f : 0.24f);
        label.Rect.AnchorMax = new Vector2(1, icon is null ? 0.5f : 0.24f);
        // The anchors span the tab's full width, so -20 means 20 narrower than the tab, not a
        // width of its own.
        label.Rect.SizeDelta = new Vector2(-20, style.Size * 1.5f);
        if (icon is null)
            return;

        UiRect picture = ui.Icon(tab, "Icon", icon, iconSize).Rect;
        picture.AnchorMin = picture.AnchorMax = new Vector2(0.5f, 0.64f);
    }
}
