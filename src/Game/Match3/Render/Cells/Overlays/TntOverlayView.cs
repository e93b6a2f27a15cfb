/*
 * Shows a block with a countdown and plays its end. Init and OnUpdate both lead to Refresh, which
 * copies count, position and size from the layer and redraws badge and tiles. DestroySelfWithFx
 * starts the destroy animation, whose end calls OnDestroyAnimationEnd and through it
 * DestroyAndPlayFx, which returns the view to the pool and spawns the explosion from the fields
 * that Refresh stored. _isStartedDestroyAnim links these steps: while it is false, the end of the
 * animation does nothing.
 */
using System.Globalization;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells.Layers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>A block over several cells that counts down what it still waits for, and then explodes.</summary>
public sealed class TntOverlayView : CellOverlayView
{
    private const float ExplosionSeconds = 3;
    /// <summary>
    /// Used both to play the state and in the attribute on OnDestroyAnimationEnd, so that the two
    /// cannot drift apart.
    /// </summary>
    private const string DestroyAnimState = "destroy";

    [Authored]
    internal string _tick0Sfx = "tnt_tick0";

    [Authored]
    internal string _explosionSfx = "tnt_explosion";

    [Authored]
    internal string _ranOutSfx = "tnt_ran_out";

    [Authored]
    internal Animator _animator = null!;

    /// <summary>Holds the tiled block.</summary>
    [Authored]
    internal UiRect _scaledPanel = null!;

    /// <summary>Holds the badge, and grows with the cells.</summary>
    [Authored]
    internal UiRect _sign = null!;

    [Authored]
    internal float _localScaleOnPreview = 1;

    /// <summary>
    /// The shortest wait in seconds before the block appears: Reveal(0.4) with a value of 1 here
    /// still waits 1 second.
    /// </summary>
    [Authored]
    internal float _revealDelay = 1;

    [Authored]
    internal string _revealAnimState = "appear";

    [Authored]
    internal string _collectAnimState = "collect";

    [Authored]
    internal string _previewAnimState = "preview";

    /// <summary>
    /// At 0 or below the explosion does not shake the board.
    /// </summary>
    [Authored]
    internal float _shakeBoardDuration = 1;

    private IFxRenderer _fxRenderer = null!;
    private IGridController _gridController = null!;
    /// <summary>
    /// Null if the context resolves to another kind of selector; stickers and litter then take
    /// their sprites from _targetsSprites.
    /// </summary>
    private TileResourceSelector? _resourceSelector;
    private Tween? _reveal;
    private GoPool? _pool;
    private Coords _coords;
    private int _sizeX;
    private int _sizeY;
    /// <summary>
    /// The count at the last Refresh; 0 means that there is nothing to compare with yet.
    /// </summary>
    private int _lastCount;
    /// <summary>
    /// True from the start of the destroy animation until its end is handled or the view is
    /// released.
    /// </summary>
    private bool _isStartedDestroyAnim;

    /// <summary>The icon of the tile or obstacle that the block counts.</summary>
    [Authored]
    internal UiImage _targetImage = null!;

    [Authored]
    internal UiText _countText = null!;

    /// <summary>The image for one cell of the block; the other cells get copies of it.</summary>
    [Authored]
    internal TntTiledImage _tiledImageTemplate = null!;

    [Authored]
    internal TntTargetSpriteMap[] _targetsSprites = [];

    /// <summary>The pieces by their colour.</summary>
    [Authored]
    internal TileViewData[] _colors = [];

    private readonly List<TntTiledImage> _tiledImagesInstances = [];

    public override void InitByContext(IContext context)
    {
        base.InitByContext(context);
        _fxRenderer = context.Resolve<IFxRenderer>();
        _gridController = context.Resolve<IGridController>();
        _resourceSelector = context.Resolve<ITileResourceSelector>() as TileResourceSelector;
    }

    public override void Init(ICellLayer layer)
    {
        // The view may have shown another block before, whose count must not be compared with this one's.
        _lastCount = 0;
        Refresh(layer);
    }

    public override void OnUpdate(ICellLayer layer) => Refresh(layer);

    public override void Hide()
    {
        base.Hide();
        _scaledPanel.SceneObject.SetActive(false);
        _animator.Enabled = false;
    }

    // The other overlays hide to make room for this one.
    public override void HideForTnt()
    {
    }

    /// <summary>
    /// An object that is not active gets its panel at once, with neither the delay nor the appear
    /// animation. A delay still running from an earlier call is stopped first, or Appear would run
    /// twice.
    /// </summary>
    public override void Reveal(float time)
    {
        _reveal?.Stop();
        if (SceneObject.ActiveInHierarchy)
            _reveal = Tweens.Delay(MathF.Max(time, _revealDelay), Appear, this);
        else
            ShowPanel();
    }

    /// <summary>
    /// The preview needs no layer: it shows a made-up block of 2 by 2 cells that waits for 5 blue
    /// pieces.
    /// </summary>
    public override void Animate(CellAnimation animation)
    {
        if (animation == CellAnimation.TapFeedback)
            _animator.Play(_previewAnimState);

        if (animation != CellAnimation.Preview)
            return;

        RefreshBadges(TntTargetType.Simple, TileKinds.Blue, "5");
        RefreshWallTiles(2, 2);
        // For 2 by 2 cells RefreshWallTiles anchors the panel at (1, 1), so a pivot in that same
        // corner brings the middle of the block to the anchor and lets it scale from there.
        Rect.Pivot = Vector2.One;
        Rect.AnchoredPosition = Vector2.Zero;
        Rect.LocalScale = new Vector3(_localScaleOnPreview);
        _animator.Play(_revealAnimState);
    }

    public override void DestroySelfWithFx(GoPool? pool)
    {
        // The player has left the board, and must not hear it explode elsewhere.
        if (!SceneObject.ActiveInHierarchy)
        {
            ReturnTo(pool);
            return;
        }

        AudioProxy.PlaySound(_ranOutSfx);
        _countText.Text = "0";
        // Must be set before the branch below, because OnDestroyAnimationEnd returns early without
        // it.
        _isStartedDestroyAnim = true;
        _pool = pool;
        // After Hide the animator is disabled and would not play to its end, so the explosion
        // follows at once.
        if (_animator.ActiveAndEnabled)
            _animator.Play(DestroyAnimState);
        else
            OnDestroyAnimationEnd();
    }

    public override void OnRelease()
    {
        // A pooled view must not carry a begun destruction into its next use, where the end of an
        // animation would set off an explosion.
        _isStartedDestroyAnim = false;
        _reveal?.Stop();
        _reveal = null;
        base.OnRelease();
    }

    [AnimationTriggered(DestroyAnimState)]
    public void OnDestroyAnimationEnd()
    {
        if (!_isStartedDestroyAnim)
            return;

        // Cleared before the explosion, so that a second call for the same animation does nothing.
        _isStartedDestroyAnim = false;
        DestroyAndPlayFx();
    }

    /// <summary>Silences the fuse if the board goes before the explosion, as when the player skips the end of a won level.</summary>
    protected override void OnDisabled()
    {
        if (_isStartedDestroyAnim)
            AudioProxy.StopSound(_ranOutSfx);

        base.OnDisabled();
    }

    private void Appear()
    {
        _reveal = null;
        ShowPanel();
        _animator.Play(_revealAnimState);
    }

    private void ShowPanel()
    {
        _scaledPanel.SceneObject.SetActive(true);
        _animator.Enabled = true;
    }

    private void DestroyAndPlayFx()
    {
        CrashLoggerService.Log("DestroyAndPlayFx called");
        // The code below still reads _coords and the sizes after the view has gone back, so
        // OnRelease must leave these fields as they are.
        ReturnTo(_pool);
        // OnDisabled does not silence the fuse here, since the flag is already cleared.
        AudioProxy.StopSound(_ranOutSfx);
        AudioProxy.PlaySound(_explosionSfx);
        CrashLoggerService.Log("tnt explosion sfx called");
        // The coordinates name the lower left cell, and the middle lies half of size minus one
        // further on: a block at (4, 2) of 2 by 3 cells has its centre at (4.5, 3).
        Vector2 center = _coords.ToEngineVector2() + (new Vector2(_sizeX - 1, _sizeY - 1) / 2);
        CrashLoggerService.Log("tnt spawn effect called");
        _fxRenderer.SpawnConfigurableEffectWithCustomParameters(
            center,
            FxType.TntDestroy,
            new FxOptionalParameters(Tint.Clear, skin: 0, _sizeX, _sizeY),
            ExplosionSeconds);
        if (_shakeBoardDuration <= 0)
            return;

        CrashLoggerService.Log("tnt shake board called");
        _gridController.TweenShakeBoard(_shakeBoardDuration, ShakeSettingsType.ClearBoard);
    }

    private void Refresh(ICellLayer layer)
    {
        if (layer is not TntCellLayer tnt)
            return;

        // The first Refresh after Init goes from 0 to, say, 5 and stays silent; a later step from
        // 5 to 4 ticks and plays the collect animation.
        if (_lastCount != tnt.Count && _lastCount > 0)
        {
            AudioProxy.PlaySound(_tick0Sfx);
            _animator.Play(_collectAnimState);
        }

        _lastCount = tnt.Count;
        _coords = tnt.Coords;
        // RefreshWallTiles divides by both sizes, so a layer that reports 0 is drawn as one cell.
        _sizeX = Math.Max(tnt.SizeX, 1);
        _sizeY = Math.Max(tnt.SizeY, 1);
        RefreshBadges(tnt.Target, tnt.Kind, tnt.Count.ToString(CultureInfo.InvariantCulture));
        RefreshWallTiles(_sizeX, _sizeY);
    }

    private void RefreshBadges(TntTargetType target, TileKinds color, string countText)
    {
        _targetImage.Sprite = target == TntTargetType.Simple ? FindBadgeSprite(color) : FindTargetSprite(target);
        _countText.Text = countText;
    }

    private Sprite? FindBadgeSprite(TileKinds color)
    {
        // The colour must match exactly; a miss ends at the first entry, or at null if there are
        // no entries.
        if (Array.Find(_colors, data => data.TileKinds == color) is { } found)
            return found.Sprite;

        // A block without a colour counts all pieces.
        if (color > TileKinds.None)
            QzvDebug.LogError(LogCat.Match3, $"Color badge sprite not found for tileKinds: {color}");
        return _colors.FirstOrDefault()?.Sprite;
    }

    private Sprite? FindTargetSprite(TntTargetType target)
    {
        if (target == TntTargetType.Sticker && _resourceSelector is not null)
            return _resourceSelector.SelectedStickerVariant?.CurrentGoalSprite;

        // As with stickers, an unselected variant gives null without an error in the log.
        if (target == TntTargetType.Litter && _resourceSelector is not null)
            return _resourceSelector.SelectedLitterVariant?.FullSprite;

        if (Array.Find(_targetsSprites, map => map.Target == target) is { } found)
            return found.Sprite;

        QzvDebug.LogError(LogCat.Match3, $"Target sprite not found for tntTarget: {target}");
        return null;
    }

    /// <summary>
    /// Both sizes must be at least 1. The panel covers the whole block, while Rect keeps the size
    /// of one cell.
    /// </summary>
    private void RefreshWallTiles(int sizeX, int sizeY)
    {
        Vector2 cell = Rect.Size;
        Vector2 size = new(sizeX, sizeY);
        _scaledPanel.SizeDelta = cell * size;
        _scaledPanel.AnchorMin = _scaledPanel.AnchorMax = size / 2;
        _scaledPanel.AnchoredPosition = Vector2.Zero;
        // The badge scales with the cell's width alone and has its natural size when that equals
        // BadgeCell.
        _sign.LocalScale = new Vector3(cell.X / TntOverlayTemplate.BadgeCell);

        // The list only grows, so a pooled view that shrinks from 3 by 3 to 2 by 2 keeps nine
        // images and shows four.
        while (_tiledImagesInstances.Count < sizeX * sizeY)
            _tiledImagesInstances.Add(Templates.Copy(_tiledImageTemplate, _tiledImageTemplate.Transform.Parent, active: true));

        for (int i = 0; i < _tiledImagesInstances.Count; i++)
        {
            TntTiledImage image = _tiledImagesInstances[i];
            image.SceneObject.SetActive(i < sizeX * sizeY);
            int column = i % sizeX;
            int row = i / sizeX;
            // Each image is stretched between its anchors with no extra size, so it follows the
            // panel when that is resized. In a block of 2 by 2, image 3 spans (0.5, 0.5) to (1, 1)
            // and has its edges at the top and right.
            UiRect rect = (UiRect)image.Transform;
            rect.AnchorMin = new Vector2(column, row) / size;
            rect.AnchorMax = new Vector2(column + 1, row + 1) / size;
            rect.SizeDelta = rect.AnchoredPosition = Vector2.Zero;
            image.Refresh(row == sizeY - 1, column == sizeX - 1, row == 0, column == 0);
        }
    }
}
