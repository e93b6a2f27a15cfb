/*
 * Animates the cards of a pack in three stages that must come in order. After Init has resolved
 * the services, SetUpAsync makes the cards face down and invisible, StartCardsAnimation deals and
 * flips them, and StartCardsFlyAnimation sends them to the bottom bar. The stages share
 * _rewardCards: it owns the items until the flight takes them over and empties it. ResetView
 * concerns the pack's icon alone and leaves the cards untouched.
 */
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Meta.Collection.Packs;

/// <summary>
/// Deals the cards of a pack out of its icon into a grid, flips them, and at the end flies them to the Cards button.
/// </summary>
public sealed class CardsRewardWidget : QzvComponent
{
    /// <summary>A larger pack shows its first cards only.</summary>
    public const int MostShownCards = 9;

    private const int MostCardsInRow = 3;
    /// <summary>
    /// At this angle the card is edge-on and has no width, so its side can be swapped unseen.
    /// </summary>
    private const float HalfFlipAngle = 90;
    private const double CardDrawSeconds = 0.35;
    /// <summary>
    /// Shorter than CardDrawSeconds, so a card sets off before the one ahead of it has landed.
    /// </summary>
    private const double DelayBetweenCardsDrawSeconds = 0.28;
    private const double FlipSeconds = 0.36;
    /// <summary>
    /// Counted from the start of the flip, not from its end.
    /// </summary>
    private const double TokenDelaySeconds = 0.8;
    private const double IconHideSeconds = 0.4;
    private const float IconExitDistance = 1000;
    private const float CardFlySeconds = 0.6f;
    private const double DelayBetweenFlyingCardsSeconds = 0.08;
    private const double DestroyDelaySeconds = 0.3;

    private static readonly Vector2 s_slot = new(290, 376);
    /// <summary>
    /// Maps the number of cards to the holder's scale: a single card is shown at 1.9, three to six
    /// at 1.15 and seven at 1.
    /// </summary>
    private static readonly Curve s_scaleByNumberOfCardsCurve = Curve.Lines((1, 1.9f), (2, 1.5f), (3, 1.15f), (6, 1.15f), (7, 1));

    [Authored]
    internal Transform _rewardsHolder = null!;

    [Authored]
    internal Transform _collectionIcon = null!;

    [Authored]
    internal UiText _rewardCountText = null!;

    /// <summary>
    /// Holds the dealt cards until their flight starts; an empty list means that there is nothing
    /// to fly.
    /// </summary>
    private readonly List<(CardRewardItem Item, bool IsDuplicate)> _rewardCards = [];
    private IUIWalletManager _uiWalletManager = null!;
    private ICollectionResourceManager _collectionResourceManager = null!;
    private GenericHudManager _genericHudManager = null!;
    private ICollectionManager _collectionManager = null!;
    private IVibrationsWrapper _vibrationsWrapper = null!;

    /// <summary>
    /// Returns the centre of a card's slot in a grid of <paramref name="count"/> cards, in slots from the grid's centre.
    /// </summary>
    public static Vector2 SlotOf(int index, int count)
    {
        // The count must be at least 1, since a root of 0 would be divided by. Five cards give
        // root 2, three per row and two rows. Index 3 is then row 1, column 0 in a row of two, so
        // x is 0 - 0.5 and y is 0.5 - 1, both -0.5.
        int root = (int)Math.Sqrt(count);
        int perRow = Math.Min((count + root - 1) / root, MostCardsInRow);
        (int row, int column) = Math.DivRem(index, perRow);
        int rows = (count + perRow - 1) / perRow;
        // The last row may be short and is centred by its own number of cards.
        int inThisRow = Math.Min(perRow, count - (row * perRow));
        return new Vector2(column - ((inThisRow - 1) / 2f), ((rows - 1) / 2f) - row);
    }

    public void Init(IContext context)
    {
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _collectionResourceManager = context.Resolve<ICollectionResourceManager>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
        _vibrationsWrapper = context.Resolve<IVibrationsWrapper>();
    }

    public async Task SetUpAsync(IReadOnlyList<AwardedCard> cards)
    {
        // Cards of an earlier set-up that never flew are still owned here and must be destroyed.
        _rewardCards.ForEach(static card => card.Item.SceneObject.Destroy());
        _rewardCards.Clear();
        int count = Math.Min(cards.Count, MostShownCards);
        SetCountText(count);
        _rewardsHolder.LocalScale = new Vector3(s_scaleByNumberOfCardsCurve.At(count));
        foreach ((CollectionCardsConfig card, bool isDuplicate) in cards.Take(count))
        {
            CardRewardItem item = CardTemplates.CopyRewardCard(_rewardsHolder);
            item.Transform.LocalScale = Vector3.Zero;
            item.Init(_collectionResourceManager, _collectionManager, _vibrationsWrapper);
            item.DisableTouchable();
            // The item joins the list before its picture is awaited, so a flight that starts
            // meanwhile takes it along.
            _rewardCards.Add((item, isDuplicate));
            await item.SetCardAsync(card, isFace: false);
        }
    }

    /// <summary>Deals and flips the cards; completes when the pack's icon has left.</summary>
    public async Task StartCardsAnimation(CancellationToken shown)
    {
        await _collectionIcon.ScaleBy(CollectionLook.Pop, CardDrawSeconds).Ended(shown);
        for (int i = 0; i < _rewardCards.Count; i++)
        {
            // Counts the cards left in the pack: with three cards it shows x2, then x1, and at
            // zero the text is hidden.
            SetCountText(_rewardCards.Count - i - 1);
            // Not awaited, so that the deals overlap.
            DealAsync(_rewardCards[i].Item, _rewardCards[i].IsDuplicate, SlotOf(i, _rewardCards.Count), shown).Forget();
            await Frames.Delay(DelayBetweenCardsDrawSeconds, shown);
        }

        // The icon starts to leave about 0.28 + 0.18 = 0.46 seconds after the last card was dealt
        // and is gone at 0.86, when that card's flip, which ends at 0.35 + 0.36 = 0.71, is over.
        await Frames.Delay(FlipSeconds / 2, shown);
        await HideCollectionIcon().Ended(shown);
    }

    /// <summary>Hands the cards to the wallet's flight layer and flies them to the Cards button.</summary>
    /// <param name="onFirstArrival">Called once, also if the flight is cut off. Not called if there are no cards.</param>
    public void StartCardsFlyAnimation(Action onFirstArrival)
    {
        if (_rewardCards.Count == 0)
            return;

        CardRewardItem[] cards = [.. _rewardCards.Select(static card => card.Item)];
        // Emptying the list makes a second call do nothing, and keeps the next SetUpAsync from
        // destroying cards in flight.
        _rewardCards.Clear();
        FlyAllAsync(cards, onFirstArrival).Forget();
    }

    public void ResetView()
    {
        // Tweens are stopped first, as a running one would go on to overwrite the reset values.
        _collectionIcon.StopTweens();
        _collectionIcon.LocalPosition = _collectionIcon.LocalScale = Vector3.Zero;
    }

    private void SetCountText(int count)
    {
        _rewardCountText.SceneObject.SetActive(count >= 1);
        _rewardCountText.Text = $"x{count}";
    }

    private Tween HideCollectionIcon() =>
        _collectionIcon.LocalMoveBy(new Vector3(0, -IconExitDistance, 0), IconHideSeconds).WithEase(Ease.InBack);

    private async Task DealAsync(CardRewardItem item, bool isDuplicate, Vector2 slot, CancellationToken shown)
    {
        Transform card = item.Transform;
        // Set in world space because the card hangs under the holder, not under the pack; the move
        // to its slot is then local.
        card.Position = _collectionIcon.Position;
        AudioProxy.PlaySound("CardDeal");
        card.LocalMoveTo(new Vector3(slot * s_slot, 0), CardDrawSeconds).WithEase(Ease.OutCubic);
        await card.ScaleBy(CollectionLook.Pop, CardDrawSeconds).Ended(shown);
        // The shine starts while the card is still face down, so it gives away a rarer card before
        // the flip.
        if (item.Rarity != CollectionCardRarity.Common)
            item.StartFx(CardItemFx.ShineFX);

        await Turn(card, 0, HalfFlipAngle).Ended(shown);
        item.Flip();
        if (!isDuplicate)
            item.SetNew();

        AudioProxy.PlaySound("CardFlip");
        await Turn(card, HalfFlipAngle, 0).Ended(shown);
        if (!isDuplicate)
            return;

        // FlipSeconds of the delay have passed in the two half turns, which leaves 0.8 - 0.36 =
        // 0.44 seconds.
        await Frames.Delay(TokenDelaySeconds - FlipSeconds, shown);
        item.TurnIntoToken();
    }

    /// <summary>Half a flip: the card narrows as one that turns about its vertical axis, and swells a little.</summary>
    private static Tween Turn(Transform card, float fromDegrees, float toDegrees)
    {
        const float swell = 0.12f;
        // The second half runs back from 90 to 0 instead of on to 180, where the cosine is
        // negative and would mirror the face. Edge-on, the scale is 0 by 1.12; at rest it is 1 by
        // 1.
        return Tweens.Value(fromDegrees, toDegrees, FlipSeconds / 2, Show, card).WithEase(Ease.Linear);

        void Show(float degrees)
        {
            (float sine, float cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
            card.LocalScale = new Vector3(cosine, 1 + (swell * sine), 1);
        }
    }

    private async Task FlyAllAsync(CardRewardItem[] cards, Action onFirstArrival)
    {
        CardsRewardAnimation layer = _uiWalletManager.CardsRewardAnimation;
        BottomBarController? bottomBar = _genericHudManager.BottomBarController.OrNull();
        // The cards leave the widget's tree before they fly, because the screen may be hidden
        // before they land.
        foreach (CardRewardItem card in cards)
            card.Transform.SetParent(layer.Transform);

        bottomBar?.TemporaryShowCollection();
        Task[] flights = [.. cards.Select((card, index) => FlyAsync(card, index, layer, bottomBar))];
        // WhenAny also completes when a flight is cancelled or fails, so the callback still comes.
        // It needs at least one task, which the caller's check for an empty list ensures.
        await Task.WhenAny(flights);
        onFirstArrival();
        await Task.WhenAll(flights);
        // The bar is checked again, as it may have been destroyed during the flights.
        bottomBar.OrNull()?.HideTemporaryShownCollection();
    }

    private async Task FlyAsync(CardRewardItem card, int index, CardsRewardAnimation layer, BottomBarController? bottomBar)
    {
        const float arrivalScale = 0.25f;
        // Staggers the starts: the first card leaves at once, the ninth after 8 * 0.08 = 0.64
        // seconds.
        await Frames.Delay(index * DelayBetweenFlyingCardsSeconds, card.LifeToken);
        BoneDrivenPathHolder path = layer.GetCardPath(card.Transform.Position);
        // Without a living bottom bar the card flies to the last waypoint of its path.
        Vector3 end = bottomBar.IsAlive() ? new Vector3(bottomBar.CollectionButtonPosition, 0) : path.GetWaypointPositions()[^1];
        await card.Transform.FlyAsync(
            path, end, CardFlySeconds, Curve.Lines((0, card.Transform.LocalScale.Y), (1, arrivalScale)));
        // The flight is given no token, so a card destroyed on the way is caught here before it is
        // used again.
        card.LifeToken.ThrowIfCancellationRequested();
        if (index == 0)
            bottomBar.OrNull()?.PlayCollectionImpactAnimation();

        _vibrationsWrapper.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        // Only the card's look goes now; the object stays for another 0.3 seconds so that its
        // effect can play.
        card.Hide();
        card.StartFx(CardItemFx.DestroyFX);
        await Frames.Delay(DestroyDelaySeconds, card.LifeToken);
        card.SceneObject.Destroy();
    }
}
