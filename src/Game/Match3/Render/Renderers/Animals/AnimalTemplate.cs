using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Animals;

/// <summary>Builds an empty holder into which the level puts its animal.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "Animal")]
internal static class AnimalTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<AnimalLayerRenderer>(static (_, _) => { });
}
