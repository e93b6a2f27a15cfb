using System.Numerics;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Help;

/// <summary>Takes the place of the panel above the board while the player looks for a cell.</summary>
[Template(Name)]
internal static class BoostDescriptionPanelTemplate
{
    public const string Name = "BoostDescriptionPanel";

    public static readonly Vector2 Size = new(1032, 296);

    /// <summary>The size available inside the frame.</summary>
    public static readonly Vector2 Room = new(900, 196);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: Size);
        UiCanvas canvas = root.Add<UiCanvas>(static canvas => canvas.Enabled = false);
        root.NameForTutorials(Match3Element.BoostDescription);
        ui.Panel(root, "Panel", Size);
        SceneObject icon = ui.Object(root, "Icon", Room, new Vector2(0, 2));
        root.Add<BoostDescriptionPanel>(panel =>
        {
            panel._canvas = canvas;
            panel._descriptionIcon = icon.Add<BoostDescriptionIcon>();
        });
        return root;
    }
}
