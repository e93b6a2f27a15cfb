/*
 * Passes the name Dog to AnimalTemplates.Build, which the animals share.
 */
namespace Tilewind.Match3.Render.Renderers.Animals;

[Template(AnimalTemplates.Folder + "Dog")]
internal static class DogTemplate
{
    public static SceneObject Build(UiBuilder ui) => AnimalTemplates.Build(ui, "Dog");
}
