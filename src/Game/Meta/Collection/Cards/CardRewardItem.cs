/*
 * Runs a reward card through its states: SetCardAsync lays it on one side, Flip swaps the sides,
 * TurnIntoToken replaces a duplicate with its tokens and Hide clears it. The token sequence lives
 * in _tweenSequence, which TurnIntoToken and Hide both stop before they change anything it
 * animates. Selection scales the face with a separate tween.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using FBConfig;
using Tilewind.Formats.Tables.Values;
using Tilewind.Services.Haptics;

namespace Tilewind.Meta.Collection.Cards;

/// <summary>A card that can lie face down, flip, turn into tokens, be selected and play effects.</summary>
public sealed class CardRewardItem : CollectionCardItemBase
{
    private const double DuplicateScaleSeconds = 0.25;
    private const double TokenScaleSeconds = 0.3;
    private const double SelectSeconds = 0.2;
    private const float SelectedScale = 1.08f;

    /// <summary>
    /// Times are fractions of DuplicateScaleSeconds: the face swells to 1.1 at 0.075 s, then
    /// shrinks to nothing at 0.25 s.
    /// </summary>
    private static readonly Curve s_duplicateScale = Curve.Lines((0, 1), (0.3f, 1.1f), (1, 0));

    [Authored]
    internal SceneObject _tokenHolder = null!;

    [Authored]
    internal UiText _tokenAmountText = null!;

    [Authored]
    internal SceneObject _selection = null!;

    [Authored]
    internal ParticleEffect _shineFx = null!;

    [Authored]
    internal ParticleEffect _impactFX = null!;

    [Authored]
    internal ParticleEffect _destroyFX = null!;

    /// <summary>
    /// Stays null when only the one-argument Init was called; the token text is then a bare "x" and
    /// no haptic plays.
    /// </summary>
    private ICollectionManager? _collectionManager;
    private IVibrationsWrapper? _vibrationsWrapper;
    private Tween? _tweenSequence;

    /// <summary>Prepares a card that may turn into tokens.</summary>
    public void Init(ICollectionResourceManager resources, ICollectionManager collectionManager, IVibrationsWrapper vibrations)
    {
        (_collectionManager, _vibrationsWrapper) = (collectionManager, vibrations);
        Init(resources);
    }

    public Task SetCardAsync(CollectionCardsConfig card, bool isFace)
    {
        _back.SceneObject.SetActive(!isFace);
        _face.SceneObject.SetActive(isFace);
        // Must come before the picture is requested: SetCardImageAsync remembers the current
        // CardId and drops a picture that arrives after the card has changed. It also sets Rarity,
        // from which TurnIntoToken looks up the token amount.
        SetCard(card.Uid, (CollectionCardRarity)card.Rarity, card.Name ?? "");
        return SetCardImageAsync(card.SetUid ?? "", card.SpriteName ?? "");
    }

    /// <summary>
    /// Inverts each side separately, so exactly one must be active beforehand, as SetCardAsync
    /// leaves them.
    /// </summary>
    public void Flip()
    {
        _tokenHolder.SetActive(false);
        _back.SceneObject.SetActive(!_back.SceneObject.ActiveSelf);
        _face.SceneObject.SetActive(!_face.SceneObject.ActiveSelf);
    }

    /// <summary>Shrinks a duplicate away and shows the tokens that it has brought.</summary>
    public void TurnIntoToken()
    {
        _back.SceneObject.SetActive(false);
        StopFx(CardItemFx.ShineFX);
        _tokenAmountText.Text = $"x{_collectionManager?.WildCardTokenAmountByRarity.GetValueOrDefault(Rarity)}";
        // The holder is activated only by ShowToken, between the two scalings. Starting at zero
        // keeps it from appearing at full size before the pop begins.
        _tokenHolder.Transform.LocalScale = Vector3.Zero;
        _tweenSequence?.Stop();
        _tweenSequence = Tweens.Chain(this)
            .Then(_face.Transform.ScaleBy(s_duplicateScale, DuplicateScaleSeconds))
            .ThenCall(ShowToken)
            .Then(_tokenHolder.Transform.ScaleBy(CollectionLook.Pop, TokenScaleSeconds))
            .ThenCall(() => StartFx(CardItemFx.ImpactFX));
    }

    public void Select() => ShowSelected(true);

    public void Deselect() => ShowSelected(false);

    public void StartFx(CardItemFx fx) => EffectOf(fx).Restart();

    public void StopFx(CardItemFx fx) => EffectOf(fx).Dismiss();

    /// <summary>Hides the face and the token, and restores the scale for the effect that follows.</summary>
    public void Hide()
    {
        // Without this, a sequence still running could reach ShowToken and bring the token back
        // after the card was hidden.
        _tweenSequence?.Stop();
        StopFx(CardItemFx.ShineFX);
        StopFx(CardItemFx.ImpactFX);
        _face.SceneObject.SetActive(false);
        _tokenHolder.SetActive(false);
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Scales the two sides instead of the root, under which the effects and the token also hang,
    /// so those keep their size.
    /// </summary>
    public void ScaleWithoutEffects(Vector3 scale) => _back.Transform.LocalScale = _face.Transform.LocalScale = scale;

    private ParticleEffect EffectOf(CardItemFx fx) => fx switch
    {
        CardItemFx.ShineFX => _shineFx,
        CardItemFx.ImpactFX => _impactFX,
        _ => _destroyFX,
    };

    private void ShowToken()
    {
        _tokenHolder.SetActive(true);
        _vibrationsWrapper?.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
    }

    private void ShowSelected(bool isSelected)
    {
        _selection.SetActive(isSelected);
        // Ends a scaling still in progress, so that quick selecting and deselecting does not leave
        // two tweens pulling at the face.
        _face.Transform.StopTweens();
        _face.Transform.ScaleTo(new Vector3(isSelected ? SelectedScale : 1), SelectSeconds).WithEase(Ease.OutBack);
    }
}
