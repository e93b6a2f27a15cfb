/*
 * Passes the name Rabbit to AnimalTemplates.Build, which the animals share.
 */
namespace Tilewind.Match3.Render.Renderers.Animals;

[Template(AnimalTemplates.Folder + "Rabbit")]
internal static class RabbitTemplate
{
    public static SceneObject Build(UiBuilder ui) => AnimalTemplates.Build(ui, "Rabbit");
}
