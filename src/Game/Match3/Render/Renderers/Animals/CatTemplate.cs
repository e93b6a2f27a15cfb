/*
 * Passes the name Cat to AnimalTemplates.Build, which the animals share.
 */
namespace Tilewind.Match3.Render.Renderers.Animals;

[Template(AnimalTemplates.Folder + "Cat")]
internal static class CatTemplate
{
    public static SceneObject Build(UiBuilder ui) => AnimalTemplates.Build(ui, "Cat");
}
