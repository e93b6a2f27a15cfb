using System.Globalization;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Loses a cover with every hit; then its reels stop at the special piece that it pays out.</summary>
public sealed class SlotMachineLayerRenderer : BoxLayerRenderer
{
    private const string SlotMachineShow = "Show";
    private const string SlotMachineHideLayer = "HideLayer_";

    // Each reel turns for a little longer than the one before it.
    private const float SecondsBetweenStops = 0.3f;
    private const int TurnsOfFirstReel = 2;

    private readonly Dictionary<TileAsset, Sprite?> _spritesForReels = [];

    [Authored]
    internal SlotMachineItemRenderer[] _reels = [];

    [Authored]
    internal Sprite? _bombSprite;

    [Authored]
    internal Sprite? _propellerSprite;

    /// <summary>The line breaker's sprite; it is rotated for a column breaker.</summary>
    [Authored]
    internal Sprite? _rowBreakerSprite;

    [Authored]
    internal Sprite? _discoBallSprite;

    [Authored]
    internal Sprite? _superDiscoBallSprite;

    private M3Settings? _m3Settings;

    public SlotMachineLayerRenderer() => _destroyDuration = 2;

    /// <summary>Seconds that the effect of a hit lasts.</summary>
    [field: Authored]
    public float FxDestroyDuration { get; internal set; } = 2;

    /// <summary>The reward that the reels stop on; none until the first hit.</summary>
    public SlotMachineRewardType FinalRewardType { get; private set; } = SlotMachineRewardType.None;

    /// <param name="m3Settings">Tells which colour bomb the machine pays out.</param>
    /// <param name="hp">How many hits it takes.</param>
    public void InitialSetup(M3Settings m3Settings, int hp)
    {
        InitialSetup();
        Forget();
        _m3Settings = m3Settings;
        _m3Settings.SuperDiscoBallChanged += UpdateSprites;
        UpdateSprites();
        FinalRewardType = SlotMachineRewardType.None;
        ResetReels();
        SkeletalAnimator?.SetSkin(hp.ToString(CultureInfo.InvariantCulture));
        SkeletalAnimator?.Play(SlotMachineShow);
    }

    /// <summary>Prepares the reels. Without an outcome they stay empty until the next hit brings one.</summary>
    public void SetupOutcome(SlotMachineRewardType outcome, TileAsset rewardAsset)
    {
        FinalRewardType = outcome;
        if (outcome == SlotMachineRewardType.None)
            return;

        foreach (SlotMachineItemRenderer reel in _reels)
            reel.SetFinalState(rewardAsset, _spritesForReels);
    }

    public void PlayHit(int hp)
    {
        if (hp < 1)
            return;

        Animator.SafeSetTrigger(ShakeTile);
        SkeletalAnimator?.Play(SlotMachineHideLayer + hp.ToString(CultureInfo.InvariantCulture));
    }

    public override void PlayPreview()
    {
        base.PlayPreview();
        SkeletalAnimator?.Play(SlotMachineShow);
    }

    protected override void BeginDestroy()
    {
        for (int i = 0; i < _reels.Length; i++)
        {
            SlotMachineItemRenderer reel = _reels[i];
            int pictures = SlotMachineItemRenderer.FinalSlotIndex + ((TurnsOfFirstReel + i) * reel._slotTokens.Length);
            float seconds = _destroyDuration - ((_reels.Length - i) * SecondsBetweenStops);
            Tweens.Value(0, pictures, seconds, reel.Turn, owner: this).WithEase(Ease.OutCubic);
        }
    }

    protected override void EndDestroy() => ResetReels();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        this.StopTweens();
        Forget();
    }

    private void Forget()
    {
        if (_m3Settings is not null)
            _m3Settings.SuperDiscoBallChanged -= UpdateSprites;

        _m3Settings = null;
    }

    private void UpdateSprites()
    {
        _spritesForReels[TileAsset.Bomb] = _bombSprite;
        _spritesForReels[TileAsset.Propeller] = _propellerSprite;
        _spritesForReels[TileAsset.RowBreaker] = _spritesForReels[TileAsset.ColumnBreaker] = _rowBreakerSprite;
        _spritesForReels[TileAsset.ColorBomb] =
            _m3Settings is { IsSuperDiscoBallActive: true } ? _superDiscoBallSprite : _discoBallSprite;
    }

    private void ResetReels()
    {
        foreach (SlotMachineItemRenderer reel in _reels)
            reel.ResetAllStates();
    }
}
