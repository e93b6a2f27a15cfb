using System.Collections;
using System.Globalization;
using Engine.Clips;
using Engine.Loop;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Loses a cover with every hit; then its reels stop at the special piece that it pays out.</summary>
public sealed class SlotMachineLayerRenderer : BoxLayerRenderer
{
    private const string SlotMachineShow = "Show";
    private const string SlotMachineHideLayer = "HideLayer_";
    private const float SecondsForEachPicture = 0.08f;

    // Each reel stops a little after the one before it.
    private const float SecondsBetweenStops = 0.3f;

    private static readonly TileAsset[] s_rewards =
        [TileAsset.Bomb, TileAsset.Propeller, TileAsset.RowBreaker, TileAsset.ColumnBreaker, TileAsset.ColorBomb];

    private readonly Dictionary<TileAsset, Sprite?> _spritesForReels = [];

    [Authored]
    internal WorldSprite[] _reels = [];

    [Authored]
    internal Sprite? _bombSprite;

    [Authored]
    internal Sprite? _propellerSprite;

    /// <summary>Lies on its side for a column.</summary>
    [Authored]
    internal Sprite? _rowBreakerSprite;

    [Authored]
    internal Sprite? _discoBallSprite;

    [Authored]
    internal Sprite? _superDiscoBallSprite;

    private M3Settings? _m3Settings;
    private TileAsset _rewardAsset;
    private Routine? _rolling;

    public SlotMachineLayerRenderer() => _destroyDuration = 2;

    /// <summary>Of the effect of a hit, in seconds.</summary>
    [field: Authored]
    public float FxDestroyDuration { get; internal set; } = 2;

    /// <summary>None until the first hit.</summary>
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
        _rewardAsset = TileAsset.Undefined;
        ShowReels(static _ => null);
        SkeletalAnimator?.SetSkin(hp.ToString(CultureInfo.InvariantCulture));
        SkeletalAnimator?.Play(SlotMachineShow);
    }

    public void SetupOutcome(SlotMachineRewardType outcome, TileAsset rewardAsset)
    {
        FinalRewardType = outcome;
        _rewardAsset = rewardAsset;
        ShowReels(static _ => s_rewards[ShowRandom.Between(0, s_rewards.Length)]);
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
        StopRoutine(_rolling);
        _rolling = StartRoutine(Roll());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopRoutine(_rolling);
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

    private IEnumerator Roll()
    {
        float now = 0;
        for (float picture = 0; now < _destroyDuration; now += FrameTime.Delta)
        {
            if (now >= picture)
            {
                picture += SecondsForEachPicture;
                ShowReels(reel => now >= _destroyDuration - ((_reels.Length - reel) * SecondsBetweenStops)
                    ? _rewardAsset
                    : s_rewards[ShowRandom.Between(0, s_rewards.Length)]);
            }

            yield return null;
        }
    }

    private void ShowReels(Func<int, TileAsset?> pick)
    {
        for (int i = 0; i < _reels.Length; i++)
        {
            TileAsset? reward = pick(i);
            Sprite? picture = reward is { } asset ? _spritesForReels.GetValueOrDefault(asset) : null;
            _reels[i].SceneObject.SetActive(picture is not null);
            _reels[i].Sprite = picture;
            _reels[i].Transform.LocalAngle = reward == TileAsset.ColumnBreaker ? 90 : 0;
        }
    }
}
