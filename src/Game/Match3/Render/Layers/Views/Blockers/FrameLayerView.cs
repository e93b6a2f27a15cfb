/*
 * Draws a picture frame as a stack of images, one per level, over a tile that may hold an animal.
 * OnInstantiateView collects the images and particles, and ChangeSheetLevel then shows as many
 * images as there are levels and plays the hit.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Renderers.Animals;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class FrameLayerView(ITileLayer layer) : BlockerLayerViewBase<FrameLayerRenderer>(layer)
{
    private SceneObject[] _images = [];
    private ParticleEffect? _particleSystem;

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        _images.ShowFirst(newLevel);
        if (newLevel < PreviousLevel)
        {
            _particleSystem?.Play();
            AudioProxy.PlaySound("FrameDestroy");
            // A drop to 0 spawns no layer effect, since PlayDestroy spawns the removal effect.
            if (newLevel > 0 && coords is { } place)
                FxRenderer.SpawnSingleAnimatorEffect(place, FxType.FrameLayerRemoval, releaseTime: 1);

            // The animal is moved only once the shake is done, so the two do not both set its
            // position.
            ShakeWithSiblings(LowerAnimal);
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        AudioProxy.PlaySound("FrameDestroy");
        FxRenderer.SpawnSingleAnimationEffect(coords, FxType.FrameRemoval, releaseTime: 1);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        base.OnInstantiateView(instance, layer, cellSize);
        IEnumerable<SceneObject> parts = instance.Transform.Children.Select(static child => child.SceneObject);
        // Takes direct children with the tag, in child order, so that order decides which images
        // stay longest.
        _images = [.. parts.Where(static part => part.Tag == SheetLayerTag)];
        _particleSystem = instance.GetInChildren<ParticleEffect>(includeInactive: true);
        _images.ShowFirst(0);
    }

    /// <summary>
    /// The animal belongs to another layer's object, so the search starts from the shared parent.
    /// Any missing link ends it quietly.
    /// </summary>
    private void LowerAnimal() => Renderer.OrNull()?.Transform.Parent?.SceneObject
        .GetInChildren<AnimalLayerRenderer>()?.AdjustPositionForOneFrameAnimal();
}
