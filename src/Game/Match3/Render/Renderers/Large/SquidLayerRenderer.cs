using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A squid over several cells; every hit leaves a hole in one of them.</summary>
public sealed class SquidLayerRenderer : DelayedAppearLayerRenderer
{
    private const string ShakeSquid = "ShakeSquid";

    // From the middle of the squid, so that its face stays free. A cell's own place is 1.
    private const float WishDistance = 1.4f;

    [Authored]
    internal Sprite?[] _damageSpritesHoles = [];

    /// <summary>The crack sprites of a single squid.</summary>
    [Authored]
    internal Sprite?[] _damageSpritesCracks = [];

    /// <summary>Holds the pictures of the slots.</summary>
    [Authored]
    internal SceneObject? _marks;

    /// <summary>One damage image for each slot.</summary>
    [Authored]
    internal WorldSprite[] _damageCells = [];

    /// <summary>A picture for each slot, which shows the piece that it waits for.</summary>
    [Authored]
    internal WorldSprite[] _wishes = [];

    /// <summary>The pieces by their colour.</summary>
    [Authored]
    internal TileViewData[] _pieces = [];

    [Authored]
    internal SquidLayerSubItemRenderer? _squidLayerSubItemRenderer;

    [Authored]
    internal string _hitSfxUid = "SquidHit";

    private int _cellCount;

    public override void Init()
    {
        ResetToDefault();
        Animator?.PlayMainOrRebind(resetParameters: true);
    }

    public void Setup(int sizeX, int sizeY, TileKinds[] kinds, bool isSingle)
    {
        sizeX = Math.Max(1, sizeX);
        sizeY = Math.Max(1, sizeY);
        if (Content is { } content)
            (content.AnchorMin, content.AnchorMax) = (Vector2.Zero, new Vector2(sizeX, sizeY));

        _cellCount = Math.Min(sizeX * sizeY, _damageCells.Length);
        Sprite?[] damage = isSingle ? _damageSpritesCracks : _damageSpritesHoles;
        for (int i = 0; i < _damageCells.Length; i++)
        {
            WorldSprite picture = _damageCells[i];
            bool isHit = !isSingle && i < _cellCount && !kinds.ElementAtOrDefault(i).IsColored();
            picture.SceneObject.SetActive(isHit);
            picture.Sprite = damage.Length == 0 ? null : damage[ShowRandom.Between(0, damage.Length)];
            Vector2 place = (new Vector2(i % sizeX, i / sizeX) - (new Vector2(sizeX - 1, sizeY - 1) / 2)) * TileArt.Cell;
            ((UiRect)picture.Transform).AnchoredPosition = place;
            ((UiRect)_wishes[i].Transform).AnchoredPosition = place * WishDistance;
        }

        SetColor(kinds);
        OnRefresh();
    }

    /// <summary>Gives the squid the first colour that is still needed. If there are others, the pieces show around it.</summary>
    public void SetColor(TileKinds[] kinds)
    {
        bool isMixed = kinds.Where(static kind => kind.IsColored()).Distinct().Count() > 1;
        for (int i = 0; i < _wishes.Length; i++)
        {
            TileKinds wish = isMixed && i < _cellCount ? kinds.ElementAtOrDefault(i) : TileKinds.None;
            _wishes[i].Sprite = Array.Find(_pieces, piece => piece.TileKinds == wish)?.Sprite;
            _wishes[i].SceneObject.SetActive(wish.IsColored());
        }

        if (Array.Find(kinds, static kind => kind.IsColored()) is var kind && kind.IsColored())
            _squidLayerSubItemRenderer?.Setup(kind);
    }

    public void SetVisibleDamageAt(int index)
    {
        if (index >= 0 && index < _cellCount)
            _damageCells[index].SceneObject.SetActive(true);
    }

    public void PlayDamageReactionTo()
    {
        Animator.SafeSetTrigger(ShakeSquid);
        _squidLayerSubItemRenderer?.PlayHitReaction();
        AudioProxy.PlaySound(_hitSfxUid);
    }

    public void PlayDestroy() => Hide();

    public override void Show() => _marks?.SetActive(true);

    public override void Hide()
    {
        _marks?.SetActive(false);
        _squidLayerSubItemRenderer?.ResetToDefault();
    }

    public override void PlayTapFeedback(ITileLayerView? layerView) => _squidLayerSubItemRenderer?.PlayHitReaction();

    public override void PlayPreview()
    {
        DoAppear();
        Setup(1, 1, [TileKinds.Blue], isSingle: true);
        _squidLayerSubItemRenderer?.PlayPreview();
    }

    protected override void OnAppearAfterDelayAfterBaseCall() => _squidLayerSubItemRenderer?.PlayAppear();
}
