/*
 * Offers one template name for each AnimalSkin and builds them from a shared rig, so the templates
 * differ only in the skin that the figure starts with.
 */
using System.Numerics;
using Tilewind.Content;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Renderers.Animals;

/// <summary>The templates of the animals behind frames: one figure in different skins.</summary>
[TemplateFamily]
internal static class AnimalTemplates
{
    private const string Rig = "FramedAnimal";

    public static IEnumerable<string> Names =>
        Enum.GetNames<AnimalSkin>().Select(static skin => GenericResKeys.AnimalFolder + skin);

    public static SceneObject Build(UiBuilder ui, string name)
    {
        SceneObject root = ui.Root(size: new Vector2(TileArt.Cell));
        root.Add<SkeletalGraphicController>(animal =>
        {
            animal._skeletalGraphic = ui.TileFigure(root, "Figure", Rig);
            // Names puts the folder before the skin; this cuts the same number of characters off
            // again.
            animal._skeletalGraphic.StartSkin = name[GenericResKeys.AnimalFolder.Length..];
        });
        return root;
    }
}
