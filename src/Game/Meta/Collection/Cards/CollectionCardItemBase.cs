using Tilewind.Core.Components;
using Tilewind.Formats.Tables.Values;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Cards;

/// <summary>Shows one card: its back and its face in the frame of its rarity, with picture, title and "new" badge.</summary>
public abstract class CollectionCardItemBase : QzvComponent
{
    [Authored]
    internal UiImage _back = null!;

    [Authored]
    internal UiImage _face = null!;

    /// <summary>The back's sprite for each <see cref="CollectionCardRarity"/>.</summary>
    [Authored]
    internal Sprite?[] _backs = [];

    /// <summary>The face's frame for each <see cref="CollectionCardRarity"/>.</summary>
    [Authored]
    internal Sprite?[] _faces = [];

    [Authored]
    internal SceneObject _faceEpicStar = null!;

    [Authored]
    internal UiImage _cardImage = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal SceneObject _newBadge = null!;

    [Authored]
    internal UiButton _button = null!;

    private ICollectionResourceManager _collectionResourceManager = null!;

    /// <summary>Raised with the card's uid when it is tapped.</summary>
    public event Action<string>? OnPressed;

    public CollectionCardRarity Rarity { get; private set; }

    protected string CardId { get; private set; } = "";

    public virtual void Init(ICollectionResourceManager resources)
    {
        _button.ReplaceOnClick(CardItemClicked);
        _collectionResourceManager = resources;
    }

    public void SetNew() => _newBadge.SetActive(true);

    public void HideNew() => _newBadge.SetActive(false);

    public void DisableTouchable()
    {
        _button.Interactable = false;
        _button.Face!.CatchesPointer = false;
    }

    /// <summary>Shows a card's frames and title, and no picture yet.</summary>
    protected void SetCard(string cardId, CollectionCardRarity rarity, string titleId)
    {
        _cardImage.Enabled &= cardId == CardId;
        CardId = cardId;
        SetUpByRarity(rarity);
        _title.SetTextId(titleId);
    }

    /// <summary>Loads and shows the picture, unless the item shows another card by then.</summary>
    protected async Task SetCardImageAsync(string setId, string spriteName)
    {
        string cardId = CardId;
        Sprite? picture = await _collectionResourceManager.GetCardIconAsync(setId, spriteName);
        if (picture is null || !this.IsAlive() || cardId != CardId)
            return;

        _cardImage.Sprite = picture;
        _cardImage.Enabled = true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        OnPressed = null;
    }

    private void SetUpByRarity(CollectionCardRarity rarity)
    {
        Rarity = rarity;
        _back.Sprite = _backs.ElementAtOrDefault((int)rarity);
        _face.Sprite = _faces.ElementAtOrDefault((int)rarity);
        _faceEpicStar.SetActive(rarity == CollectionCardRarity.Epic);
    }

    private void CardItemClicked() => OnPressed?.Invoke(CardId);
}
