/*
 * Shows the hits of a large blocker by comparing the tile's AdjacentHp with the number shown last.
 * OnInstantiateViewUpdated finds the renderer and sets the resting look for the current health
 * without playing a hit. Apply and ChangeCount pass the tile's health to ApplyDamage, which uses
 * it as an index into the renderer's effects, durations and sounds and hands the result to Play.
 * Without a renderer, no hit is played or remembered.
 */
using System.Globalization;
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers;

namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>A large blocker that always begins with the same number of hits and shows each one in its own way.</summary>
public abstract class FixedHealthTileDamageBehaviour(ITileLayer layer) : TileLayerViewBase(layer), ICounteredTile
{
    private TileLayerRendererBase? _renderer;
    /// <summary>
    /// Changes only when a view is set up or a hit is played, so repeated updates with the same
    /// health stay silent.
    /// </summary>
    private int _shownHealth;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        ApplyDamage(SelectSheetsCountValue(tile), coords);
    }

    public void ChangeCount(Cell cell)
    {
        if (cell.Tile is { } tile)
            ApplyDamage(SelectSheetsCountValue(tile), cell.Coords);
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (_renderer is not { } renderer)
            return;

        switch (anim)
        {
            case TileLayerViewAnims.TapFeedback:
                renderer.PlayTapFeedback(this);
                break;
            case TileLayerViewAnims.Preview:
                renderer.Content?.UpdateRectForTile(renderer.TileHelpMinOffset, renderer.TileHelpMaxOffset);
                renderer.Show();
                break;
            case TileLayerViewAnims.CustomAppear:
                renderer.PlayAppear();
                break;
        }
    }

    protected static int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.AdjacentHp);

    protected override void OnInstantiateViewUpdated(SceneObject instance, Tile tile, Vector2 cellSize)
    {
        _renderer = FindRenderer<TileLayerRendererBase>(instance, cellSize);
        // Taking the current health as already shown keeps the next update from playing a hit for
        // it.
        _shownHealth = SelectSheetsCountValue(tile);
        if (_renderer is not { } renderer)
            return;

        // The larger value wins: an offset of 1 with SizeX 3 gives a reach of 3.
        float reach = Math.Max(renderer.TileBaseMaxOffset, tile.GetParam(TileParamEnum.SizeX));
        renderer.Content?.UpdateRectForTile(renderer.TileBaseMinOffset, reach);

        // A figure has a skin for each number of hits that doesn't need all of its layers. A used one still stands as its last
        // hit left it.
        renderer.SkeletalAnimator?.SetSkin(_shownHealth.ToString(CultureInfo.InvariantCulture));
        renderer.SkeletalAnimator?.ClearClips();
        renderer.SkeletalAnimator?.ShowAtRest();
        renderer.Init();
    }

    private static void Play(TileBehaviorContext context)
    {
        AudioProxy.PlaySound(context.SoundContext?.SoundId ?? "");
        if (context.FxContext is { } fx)
            fx.FxRenderer.SpawnSingleAnimatorEffect(fx.Position, fx.FxType, fx.Duration);

        if (context.AnimationContext is { } animation)
        {
            // The number is set before the trigger, so the transition that the trigger starts
            // already sees the new value.
            animation.Animator.SetNumber(animation.LayerIndex, animation.UpdatedValue);
            animation.Animator.SetTrigger(animation.AnimationTrigger);
        }

        if (context.SkeletalContext is { } skeletal)
            skeletal.SkeletalGraphic.Play($"{skeletal.LayerIndexName}{skeletal.UpdatedValue}");
    }

    /// <summary>
    /// Plays the entry for the hits that are left. Going from 3 to 2 uses index 2 of the lists, but
    /// animation number 3, because animations count from 1.
    /// </summary>
    private void ApplyDamage(int newLevel, Coords coords)
    {
        // With three effects only 0 to 2 are known; a health of 3 plays nothing and leaves the
        // shown number as it was. Durations and sounds share the index, so their lists must be at
        // least as long as FXTypes.
        bool isKnown = _renderer is not null && newLevel >= 0 && newLevel < _renderer.FXTypes.Count;
        if (newLevel == _shownHealth || !isKnown)
            return;

        _shownHealth = newLevel;

        TileLayerRendererBase renderer = _renderer!;
        Play(new TileBehaviorContext
        {
            FxContext = new PlayFxContext(
                FxRenderer, renderer.FXTypes[newLevel], MiddleFrom(coords), renderer.FXDestroyDurations[newLevel]),
            SoundContext = new PlaySoundContext(renderer.SoundIds[newLevel]),
            AnimationContext = renderer.Animator is { } animator
                ? new PlayAnimationContext(animator, renderer.LayerIndexName, newLevel + 1, renderer.AnimationTriggerName)
                : null,
            SkeletalContext = renderer.SkeletalAnimator is { } skeleton
                ? new PlaySkeletalContext(skeleton, renderer.LayerIndexName, newLevel + 1)
                : null,
        });
    }
}
