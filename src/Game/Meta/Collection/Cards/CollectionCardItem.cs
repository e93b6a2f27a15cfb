using System.Numerics;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Meta.Collection.Cards;

/// <summary>A card in a set's grid. While it is missing it shows an empty place with a lock.</summary>
public sealed class CollectionCardItem : CollectionCardItemBase
{
    [Authored]
    internal MaterialSwapper _grayscaleSwapper = new();

    [Authored]
    internal SceneObject _lockedImage = null!;

    /// <summary>Lights up the lock of a card that is not common.</summary>
    [Authored]
    internal UiImage _lockedGlow = null!;

    private Vector2? _cachedTitlePosition;

    /// <summary>The card that is shown; null before the first.</summary>
    public CollectionCardViewModel? ViewModel { get; private set; }

    private UiRect TitleRect => (UiRect)_title.Transform;

    public override void Init(ICollectionResourceManager resources)
    {
        base.Init(resources);
        _grayscaleSwapper.StoreOriginalValues();
        _cachedTitlePosition ??= TitleRect.AnchoredPosition;
    }

    public async Task SetCardAsync(string setId, CollectionCardViewModel card)
    {
        ViewModel = card;
        SetCard(card.CardUid, card.Rarity, card.Name);
        _newBadge.SetActive(card.IsNew);
        _grayscaleSwapper.SetValue(isNew: !card.Collected);
        _lockedImage.SetActive(!card.Collected);
        _lockedGlow.Enabled = card.Rarity != CollectionCardRarity.Common;
        TitleRect.AnchoredPosition = card.Collected ? _cachedTitlePosition.GetValueOrDefault() : Vector2.Zero;
        TextStyle titleStyle = card.Collected ? CardTemplates.TitleStyle : CardTemplates.MissingTitleStyle;
        titleStyle.ApplyTo(_title.SceneObject.Get<UiText>()!);
        _cardImage.Enabled &= card.Collected;
        if (card.Collected)
            await SetCardImageAsync(setId, card.Icon);
    }
}
