/*
 * Flies a copy of a tapped card between its place in the grid and a fixed target, fading the
 * surround with it. One number, _openness, drives it all: 0 is the card in the grid and 1 the
 * enlarged card. MoveTo tweens that number and Place turns it into position, scale and alpha. Init
 * comes first, then Setup before each Show, since Show starts from the position that Setup stored.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Cards;

/// <summary>The enlarged card with its description, which flies out of the grid and back.</summary>
public sealed class CardInfo : QzvComponent
{
    private const double AnimationSeconds = 0.3;
    private const float EnlargedScale = 2.3f;

    [Authored]
    internal CollectionCardItem _card = null!;

    [Authored]
    internal LocalizedTextPro _description = null!;

    [Authored]
    internal UiButton _closeButton = null!;

    /// <summary>The backdrop and the description, which fade while the card flies.</summary>
    [Authored]
    internal UiGroup _surround = null!;

    [Authored]
    internal Transform _targetPosition = null!;

    private Vector3 _cardPosition;
    private float _openness;
    private Tween? _tweener;

    public void Init(ICollectionResourceManager resources)
    {
        _card.Init(resources);
        _card.DisableTouchable();
        _closeButton.ReplaceOnClick(OnCloseClicked);
    }

    public void Setup(string setId, CollectionCardViewModel card, Vector3 cardPosition)
    {
        _cardPosition = cardPosition;
        _card.SetCardAsync(setId, card).Forget();
        _description.SetTextId(card.UniqueInfo);
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        _closeButton.Interactable = true;
        // Resets _openness as well as the picture, because MoveTo starts from the current value.
        Place(0);
        MoveTo(1);
    }

    public void Hide() => MoveTo(0).WhenDone(OnHidden);

    private void OnCloseClicked()
    {
        _closeButton.Interactable = false;
        Hide();
    }

    private void OnHidden() => SceneObject.SetActive(false);

    /// <summary>
    /// Starts from the present openness, so a Hide in the middle of the opening flight turns back
    /// without a jump. The running tween is stopped first, or two would call Place with different
    /// values.
    /// </summary>
    private Tween MoveTo(float openness)
    {
        _tweener?.Stop();
        return _tweener = Tweens.Value(_openness, openness, AnimationSeconds, Place, this).WithEase(Ease.OutCubic);
    }

    /// <summary>
    /// Halfway, at 0.5, the card is midway between both positions with scale 1.65 and the surround
    /// half transparent.
    /// </summary>
    private void Place(float openness)
    {
        _openness = _surround.Alpha = openness;
        _card.Transform.Position = Vector3.Lerp(_cardPosition, _targetPosition.Position, openness);
        _card.Transform.LocalScale = new Vector3(float.Lerp(1, EnlargedScale, openness));
    }
}
