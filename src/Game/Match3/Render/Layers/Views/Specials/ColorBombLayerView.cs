/*
 * Sets up the colour bomb when its view is instantiated, not on Apply: the speciality is fixed, so
 * no tile is needed.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Views.Specials;

public sealed class ColorBombLayerView(ITileLayer layer) : SpecialLayerViewBase(layer)
{
    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        base.OnInstantiateView(instance, layer, cellSize);
        Animator = instance.Get<Animator>();
        Renderer?.Setup(M3Settings, TileSpeciality.ColorBomb);
    }
}
