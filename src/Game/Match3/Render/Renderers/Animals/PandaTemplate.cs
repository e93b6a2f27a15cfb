/*
 * Passes the name Panda to AnimalTemplates.Build, which the animals share.
 */
namespace Tilewind.Match3.Render.Renderers.Animals;

[Template(AnimalTemplates.Folder + "Panda")]
internal static class PandaTemplate
{
    public static SceneObject Build(UiBuilder ui) => AnimalTemplates.Build(ui, "Panda");
}
