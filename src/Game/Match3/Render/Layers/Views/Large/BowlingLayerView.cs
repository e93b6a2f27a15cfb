/*
 * Shows a bowling box with a curtain and six pins. ChangeSheetLevel sets up the pins on the first
 * level, then either opens the curtain or plays a hit. _isOpen keeps the curtain from opening
 * twice, while _curtainOpening is true only until the renderer reports the end and holds back hits
 * meanwhile.
 */
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

/// <summary>Hits wait until the curtain is open.</summary>
public sealed class BowlingLayerView(ITileLayer layer) : BlockerLayerViewBase<BowlingLayerRenderer>(layer)
{
    private const int PinCount = 6;

    private bool _isOpen;
    private bool _curtainOpening;

    /// <summary>
    /// Stays hidden after Apply until the Preview animation activates it.
    /// </summary>
    public override void AfterApply() => Renderer?.SceneObject.SetActive(false);

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim == TileLayerViewAnims.Preview)
            Renderer?.SceneObject.SetActive(true);

        base.Animate(coords, anim, animParams);
    }

    protected override void SetUpRenderer(BowlingLayerRenderer renderer) => renderer.InitialSetup();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (Renderer is not { } box)
            return;

        // The old level is kept aside because PreviousLevel is overwritten before the comparisons
        // below.
        int before = PreviousLevel;
        PreviousLevel = newLevel;
        // Only the first level places the pins directly; later drops go through PlayHit.
        if (before == NoLevel)
            box.ShowPins(newLevel);

        // Opening takes precedence, so the update that opens the curtain does not play a hit as
        // well.
        if (!_isOpen && tile.GetParam(TileParamEnum.BowlingOpened) == 1)
            OpenCurtain(box);
        else if (newLevel < before)
            PlayHit(box, newLevel, coords ?? Coords.Zero);
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } box)
            return;

        AudioProxy.PlaySound("BowlingPinsCompleteBox");
        PlayBlocking(box.PlayDestroy);
        FxRenderer.SpawnSingleAnimatorEffect(MiddleFrom(coords), FxType.BowlingTileDestroy, box.DestroyTileFXDuration);
    }

    private void OpenCurtain(BowlingLayerRenderer box)
    {
        AudioProxy.PlaySound("BowlingPinsCurtain");
        _isOpen = true;
        _curtainOpening = true;
        // Removing the handler first leaves a single subscription even if one was still there.
        // Flag and handler are set before the animation starts, so an event raised at once is not
        // missed.
        box.OnCurtainOpened -= OnCurtainOpenedHandler;
        box.OnCurtainOpened += OnCurtainOpenedHandler;
        box.PlayCurtainOpening();
    }

    private void OnCurtainOpenedHandler()
    {
        _curtainOpening = false;
        if (Renderer is { } box)
            box.OnCurtainOpened -= OnCurtainOpenedHandler;
    }

    private void PlayHit(BowlingLayerRenderer box, int newLevel, Coords coords)
    {
        // The routine runs on the box, so waiting needs it active; otherwise the hit is shown at
        // once. Each waiting hit keeps its own newLevel and so its own pin effect.
        if (_curtainOpening && box.ActiveAndEnabled)
            box.StartRoutine(Rx.WaitUntil(() => !_curtainOpening, () => ShowHit(box, newLevel, coords)));
        else
            ShowHit(box, newLevel, coords);
    }

    private void ShowHit(BowlingLayerRenderer box, int newLevel, Coords coords)
    {
        // Six or more pins left means none has fallen. Below that the count is an offset back from
        // BowlingPin6: 0 left gives BowlingPin6 itself, 5 left the value five before it.
        if (newLevel >= PinCount)
            return;

        // The effects are numbered in the order in which the pins fall.
        FxType effect = FxType.BowlingPin6 - newLevel;
        FxRenderer.SpawnSingleAnimatorEffect(MiddleFrom(coords), effect, box.DestroyPinFXDuration);
        box.PlayHit();
        // The last pin has no single sound, as PlayDestroy plays the one for the complete box.
        if (newLevel > 0)
            AudioProxy.PlaySound("BowlingPinsSingle");
    }
}
