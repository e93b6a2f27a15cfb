/*
 * Passes the name Squirrel to AnimalTemplates.Build, which the animals share.
 */
namespace Tilewind.Match3.Render.Renderers.Animals;

[Template(AnimalTemplates.Folder + "Squirrel")]
internal static class SquirrelTemplate
{
    public static SceneObject Build(UiBuilder ui) => AnimalTemplates.Build(ui, "Squirrel");
}
