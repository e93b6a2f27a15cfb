/*
 * Builds the two card templates in code and wires their parts into the component fields. Card
 * makes what both share: the tap area, back, face, picture, title, star and badge. GridCard then
 * adds the locked look, and RewardCard the selection mark, token and effects. Build picks between
 * them by name, while CopyRewardCard copies the finished reward template.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Collection.Cards;

[TemplateFamily]
internal static class CardTemplates
{
    public const string RewardCardName = "CardRewardItem";
    public const string GridCardName = "CollectionCardItem";

    public static readonly Vector2 Size = new(256, 344);
    public static readonly TextStyle TitleStyle = TextStyle.Counter with { Size = 28 };
    public static readonly TextStyle MissingTitleStyle = TextStyle.Amount with { Size = 28 };

    private static readonly Vector2 s_pictureSize = new(216, 259);
    private static readonly Vector2 s_pictureAt = new(0, 24);
    /// <summary>
    /// The order must follow the numbers of CollectionCardRarity, because the sprites made from it
    /// are indexed by rarity: Rare is 1 and so gets "card-back-rare" and "card-face-rare". A rarity
    /// without an entry here would get a null sprite.
    /// </summary>
    private static readonly string[] s_rarities = ["common", "rare", "epic"];

    public static IEnumerable<string> Names => [RewardCardName, GridCardName];

    public static SceneObject Build(UiBuilder ui, string name)
    {
        SceneObject root = ui.Root(size: Size);
        // Every name other than RewardCardName yields a grid card, so a further template needs its
        // own case here as well as an entry in Names.
        return name == RewardCardName ? ui.RewardCard(root).SceneObject : ui.GridCard(root).SceneObject;
    }

    /// <summary>
    /// Needs the template to be available under RewardCardName already; the result is not checked
    /// for null.
    /// </summary>
    public static CardRewardItem CopyRewardCard(Transform parent) =>
        Templates.Copy(Templates.Get(RewardCardName)!, parent, active: true).Get<CardRewardItem>()!;

    /// <summary>Makes an object of the size <see cref="Size"/> a card of a set's grid.</summary>
    public static CollectionCardItem GridCard(this UiBuilder ui, SceneObject root)
    {
        CollectionCardItem card = ui.Card<CollectionCardItem>(root);
        card._lockedImage = ui.Object(card._face.SceneObject, "Locked", s_pictureSize, s_pictureAt);
        // The cover is as large as the card, but its parent sits 24 above the centre. The opposite
        // offset brings it back: 24 - 24 = 0.
        ui.Image(card._lockedImage, "Cover", LookPictures.Find("card-missing"), Size, -s_pictureAt).CatchesPointer = false;
        card._lockedGlow = ui.Icon(card._lockedImage, "Glow", "card-glow", 210, new(0, 52));
        ui.Icon(card._lockedImage, "Lock", "lock", 92, new(0, 62));
        // Card created the title and star before the locked image, which would otherwise cover
        // them.
        card._title.Transform.MoveToFront();
        card._faceEpicStar.Transform.MoveToFront();
        card._grayscaleSwapper.Components.Add(card._face);
        return card;
    }

    /// <summary>Makes an object of the size <see cref="Size"/> a card of the reward and wild-card screens.</summary>
    public static CardRewardItem RewardCard(this UiBuilder ui, SceneObject root)
    {
        CardRewardItem card = ui.Card<CardRewardItem>(root);
        // A child of the face, so it grows with the selected face and disappears when the face is
        // hidden.
        card._selection = ui.Icon(card._face.SceneObject, "Selection", "check", 96, new(96, 140)).SceneObject;
        card._selection.SetActive(false);
        // Hangs under the root and not the face, because the face has shrunk to zero by the time
        // the token pops up.
        card._tokenHolder = ui.Object(root, "Token", new(200));
        ui.Icon(card._tokenHolder, "Icon", "icon_wildcardtoken", 190, new(0, 20));
        card._tokenAmountText =
            ui.Value(card._tokenHolder, "Amount", "", TextStyle.Counter with { Size = 64 }, new(220, 80), new(0, -96));
        card._tokenHolder.SetActive(false);
        card._shineFx = ui.Glitter(root, "Shine", speed: 420);
        card._impactFX = ui.Burst(root, "Impact", speed: 900);
        card._destroyFX = ui.Burst(root, "Destroy", speed: 560);
        return card;
    }

    private static T Card<T>(this UiBuilder ui, SceneObject root)
        where T : CollectionCardItemBase, new()
    {
        T card = root.Add<T>();
        card._button = root.Tappable();
        card._backs = [.. s_rarities.Select(static rarity => LookPictures.Find($"card-back-{rarity}"))];
        card._faces = [.. s_rarities.Select(static rarity => LookPictures.Find($"card-face-{rarity}"))];
        card._back = ui.Image(root, "Back", card._backs[0], Size);
        card._back.SceneObject.SetActive(false);
        card._face = ui.Image(root, "Face", card._faces[0], Size);
        SceneObject face = card._face.SceneObject;
        card._cardImage = ui.Image(face, "Picture", sprite: null, s_pictureSize, s_pictureAt);
        // SetCard can only keep the picture on or turn it off; SetCardImageAsync enables it once a
        // sprite has loaded.
        card._cardImage.Enabled = false;
        // Taps must reach the touch area on the root, which these images lie over.
        card._back.CatchesPointer = card._face.CatchesPointer = card._cardImage.CatchesPointer = false;
        card._title =
            ui.Paragraph(face, "Title", "", TitleStyle, new(224, 52), new(0, -131)).SceneObject.GetOrAdd<LocalizedTextPro>();
        card._faceEpicStar = ui.Icon(face, "Star", "star", 72, new(-102, 146)).SceneObject;
        // Tag returns an inner part, so its parent is taken to show and hide the whole badge.
        card._newBadge = ui.Tag(face, "New", "COLLECTION_NEW", 120, new(64, 158)).Transform.Parent!.SceneObject;
        card._newBadge.SetActive(false);
        return card;
    }
}
