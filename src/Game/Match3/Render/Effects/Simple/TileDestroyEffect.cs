/*
 * Switches its whole object on when spawned and off when released, and takes its look from the
 * destroyed tile. SetExplosionPieceMaterial passes the tile's sprite to the shards and its colour
 * to the splashes. Animator, shards and particles are each optional.
 */
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Effects.Art;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>A plain tile goes to pieces.</summary>
public sealed class TileDestroyEffect : QzvComponent, IPoolItem
{
    /// <summary>Shown in the colour of the tile.</summary>
    [Authored]
    internal Drawable[] _splashImages = [];

    [Authored]
    internal Animator? _animation;

    /// <summary>Breaks the tile's own picture.</summary>
    [Authored]
    internal PictureShards? _pieces;

    [Authored]
    internal ParticleEffect? _ps;

    public void OnInstantiate()
    {
        SceneObject.SetActive(false);
        _animation?.Rebind();
    }

    public void OnSpawn()
    {
        // The object is activated first, so that the particles start on an active object.
        SceneObject.SetActive(true);
        _ps?.Play();
    }

    public void OnRelease()
    {
        SceneObject.SetActive(false);
        // Rewinding and clearing keep the last burst from showing at the next spawn.
        _animation?.Rebind();
        _ps?.Clear();
    }

    /// <summary>Sets the sprite that shatters.</summary>
    public void SetExplosionPieceMaterial(TileViewData? tile)
    {
        // Without a tile the look of the previous use stays.
        if (tile is null)
            return;

        if (_pieces is not null)
            _pieces.Picture = tile.Sprite;

        foreach (Drawable splash in _splashImages)
            splash.Color = tile.Color;
    }
}
