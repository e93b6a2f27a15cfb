using System.Numerics;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Renderers.Animals;

/// <summary>All animals that frames hold are one figure in different skins.</summary>
internal static class AnimalTemplates
{
    public const string Folder = "Animals/";

    private const string Rig = "FramedAnimal";

    public static SceneObject Build(UiBuilder ui, string skin)
    {
        SceneObject root = ui.Root(size: new Vector2(TileArt.Cell));
        root.Add<SkeletalGraphicController>(animal =>
        {
            animal._skeletalGraphic = ui.TileFigure(root, "Figure", Rig);
            animal._skeletalGraphic.StartSkin = skin;
        });
        return root;
    }
}
