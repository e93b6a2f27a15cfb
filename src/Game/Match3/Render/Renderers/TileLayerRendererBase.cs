using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Renderers;

/// <summary>Draws a layer of a tile. It sits on the pooled object of the layer and is driven by the layer's view.</summary>
public abstract class TileLayerRendererBase : QzvComponent
{
    protected const string IntroState = "Intro";
    protected const string ComboTrigger = "ComboTrigger";
    protected const string FormationTrigger = "FormationTrigger";
    protected const string FormationByBoltTrigger = "FormationByBoltTrigger";
    protected const string BoltComboTrigger = "BoltComboTrigger";

    [Authored]
    internal TapFeedbackSettings _tweenTapFeedbackSettings = new();

    // Owns the delayed calls, apart from the tweens that the renderer itself owns.
    private readonly object _delayedCalls = new();
    private Tween? _sequence;

    /// <summary>The animator parameter that holds the layer count; also the prefix of the skeleton's clip names.</summary>
    [field: Authored]
    public string LayerIndexName { get; internal set; } = "";

    /// <summary>The animator trigger that is set when the tile is hit.</summary>
    [field: Authored]
    public string AnimationTriggerName { get; internal set; } = "";

    [field: Authored]
    public SkeletonView? SkeletalAnimator { get; internal set; }

    [field: Authored]
    public Animator? Animator { get; internal set; }

    /// <summary>The effect of a hit, indexed by the remaining hits like the two lists that follow.</summary>
    [field: Authored]
    public IReadOnlyList<FxType> FXTypes { get; internal set; } = [];

    /// <summary>Seconds that each of those effects lasts.</summary>
    [field: Authored]
    public IReadOnlyList<float> FXDestroyDurations { get; internal set; } = [];

    [field: Authored]
    public IReadOnlyList<string> SoundIds { get; internal set; } = [];

    /// <summary>The rectangle that is stretched over the tile's cells.</summary>
    [field: Authored]
    public UiRect? Content { get; internal set; }

    // How far the content reaches past its cell, in cells: on the board, and in the help panel.
    [field: Authored]
    public float TileBaseMinOffset { get; internal set; }

    [field: Authored]
    public float TileBaseMaxOffset { get; internal set; } = 1;

    [field: Authored]
    public float TileHelpMinOffset { get; internal set; }

    [field: Authored]
    public float TileHelpMaxOffset { get; internal set; } = 1;

    /// <summary>The size of a cell; zero until the layer's view has set it.</summary>
    public Vector2 CellSize { get; set; }

    public virtual void Init()
    {
    }

    public virtual void PlayAppear()
    {
    }

    public virtual void Show()
    {
    }

    /// <summary>Scales the layer up above the board and back.</summary>
    public virtual void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (!_tweenTapFeedbackSettings.IsEnabled)
            return;

        _sequence?.Finish();
        Vector3 scale = Transform.LocalScale;
        _sequence = TileAnimator.PlayFeedbackOnTileView(
            Transform,
            _tweenTapFeedbackSettings.Duration,
            _tweenTapFeedbackSettings.ScaleMultiplier);
        if (layerView is null || _sequence is not { } sequence)
            return;

        Action lower = LiftToOverlay();
        sequence.WhenStopped(() =>
        {
            Transform.LocalScale = scale;
            lower();
            _sequence = null;
        });
    }

    /// <summary>Shows the layer in the help panel.</summary>
    public virtual void PlayPreview()
    {
    }

    /// <summary>Shows the layer on the screen that introduces it.</summary>
    public virtual void PlayVisitorPreview()
    {
    }

    /// <summary>Sizes the rectangle to exactly one cell, whatever the scale of its parent.</summary>
    public void FitBaseRectToExactCellSize()
    {
        if (CellSize.X <= 0 || Transform is not UiRect rect || rect.Parent is not { } parent)
            return;

        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.AnchoredPosition = Vector2.Zero;
        rect.SizeDelta = CellSize / new Vector2(parent.LocalScale.X, parent.LocalScale.Y);
    }

    /// <summary>Calls later, unless the layer leaves the board first, alone or with its level.</summary>
    protected void InvokeWhileShown(float seconds, Action call) => Tweens.Delay(seconds, call, _delayedCalls);

    /// <summary>
    /// Plays a sound only if the layer is still shown, for callbacks that also fire after it has left the board.
    /// </summary>
    protected void PlaySoundIfShown(string soundId)
    {
        if (ActiveAndEnabled)
            AudioProxy.PlaySound(soundId);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _delayedCalls.StopTweens();
    }

    /// <summary>Draws this layer above the board, and returns the action that puts it back.</summary>
    private Action LiftToOverlay()
    {
        List<(DrawRoot Canvas, OrderLayer Layer)> canvases =
            [.. SceneObject.GetAllInChildren<DrawRoot>().Select(static canvas => (canvas, canvas.Layer))];
        List<(Drawable Drawable, OrderLayer Layer)> drawables =
        [
            .. SceneObject.GetAllInChildren<Drawable>()
                .Where(static drawable => !drawable.FollowsCanvasOrder)
                .Select(static drawable => (drawable, drawable.Layer)),
        ];
        canvases.ForEach(static lifted => lifted.Canvas.Layer = OrderLayer.Overlay);
        drawables.ForEach(static lifted => lifted.Drawable.Layer = OrderLayer.Overlay);
        return () =>
        {
            canvases.ForEach(static lifted => lifted.Canvas.Layer = lifted.Layer);
            drawables.ForEach(static lifted => lifted.Drawable.Layer = lifted.Layer);
        };
    }
}
