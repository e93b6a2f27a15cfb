/*
 * Builds the basket modal with two faces in one panel: the offer, with its summary, subtitle and
 * buy button, and the reward, with its gift box, reward amounts and collect button. Build makes an
 * empty object for each face, then AddOffer and AddReward fill it and store the pieces in
 * BasketViewPresenter. AddSummary creates what BasketSummary fills later. BasketCardTemplate uses
 * AddMedals too, so a change there also reaches the store card.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Purchases.Baskets;

[Template("BasketModal")]
internal static class BasketTemplate
{
    /// <summary>
    /// Shared by the buy and the collect button, which sit on different faces.
    /// </summary>
    private static readonly Vector2 s_button = new(0, -400);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<BasketViewPresenter>(
        "BASKET_BRONZE",
        new(920, 1110),
        (view, panel) =>
        {
            view._title = LookModals.TitleOf(panel);
            // The assignment inside the argument stores the face's holder in the view before
            // AddOffer fills it.
            AddOffer(ui, view, view._infoHolder = ui.Object(panel, "Offer"));
            AddReward(ui, view, view._rewardHolder = ui.Object(panel, "Reward"));
            // The modal starts on the offer. With both faces on, their buttons would lie on top of
            // each other.
            view._rewardHolder.SetActive(false);
        });

    /// <summary>The basket on the left, and what it pays on the right.</summary>
    private static BasketSummary AddSummary(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject recess = ui.LitRecess(parent, "Summary", new(800, 460), at).SceneObject;
        return recess.Add<BasketSummary>(summary =>
        {
            summary._picture = ui.LoadedIcon(recess, "Basket", 340, new(-190, 0));
            summary._period = ui.Paragraph(recess, "Period", "", TextStyle.Heading, new(370, 110), new(190, 145)).Localized();
            summary._rewardComponent = ui.Rewards(recess, "Rewards", new(370, 190), new(190, -10), iconSize: 130);
            summary._specialRewardHolder =
                ui.Paragraph(recess, "Extra", "BASKET_EXTRA", TextStyle.Name, new(370, 90), new(190, -165)).SceneObject;
            summary._saleRibbon = ui.SaleRibbon(recess, at: new(-260, 210));
            // AddMedals returns rank-crown-3, then 2, then 1, so the indexes 0, 1 and 2 match
            // Bronze, Silver and Gold. Another order would show the wrong medal.
            summary._basketCategoryHolders = AddMedals(ui, recess, 96, new(-320, -150));
        });
    }

    /// <summary>The bronze, the silver and the gold mark, in one place.</summary>
    public static SceneObject[] AddMedals(UiBuilder ui, SceneObject parent, float size, Vector2 at) =>
    [
        .. Enumerable.Range(1, 3).Reverse().Select(rank => ui.Icon(parent, "Medal", $"rank-crown-{rank}", size, at).SceneObject),
    ];

    private static void AddOffer(UiBuilder ui, BasketViewPresenter view, SceneObject face)
    {
        view._summary = AddSummary(ui, face, new(0, 180));
        view._subTitle = ui.Paragraph(face, "Subtitle", "", TextStyle.Lead, new(780, 190), new(0, -180)).Localized();
        LookButton buy = ui.MainButton(face, "BuyButton", "", at: s_button);
        (view._buyButton, view._priceText) = (buy, buy.Label!);
    }

    private static void AddReward(UiBuilder ui, BasketViewPresenter view, SceneObject face)
    {
        view._daysNumberText = ui.Label(face, "Day", "", TextStyle.Amount, new(780, 80), new(0, 400)).Localized();
        SceneObject recess = ui.LitRecess(face, "Recess", new(800, 560), new(0, 60)).SceneObject;
        view._giftBox = ui.Object(recess, "Gift", new(300), new(0, -110)).Add<SkeletonView>(static figure =>
        {
            // Without a built-in content folder the rig stays null, and the rest of the modal is
            // still built.
            figure.Rig = BuiltInContent.Folder?.ReadRig("GiftBox");
            figure.CatchesPointer = false;
        });
        // Both layouts take the same place in the recess: Single has the daily reward alone,
        // Double pairs it with the special one.
        SceneObject single = view._singleRewardHolder = ui.Object(recess, "Single", Vector2.Zero, new(0, 150));
        SceneObject both = view._doubleRewardHolder = ui.Object(recess, "Double", Vector2.Zero, new(0, 150));
        // Index 0 is the daily reward of the single layout and index 1 that of the double one, so
        // both have to be filled to suit either layout.
        view._mainRewards = [AddDailyReward(ui, single, x: 0), AddDailyReward(ui, both, x: -150)];
        ui.Value(both, "Plus", "+", TextStyle.Amount with { Size = 75 }, new(75));
        // Only the double layout has a special reward. At 150 it mirrors the daily one at -150,
        // with the plus sign between them.
        view._specialReward = ui.Rewards(both, "Special", new(220), new(150, 0), iconSize: 150);
        view._comeBackTomorrowTextHolder =
            ui.Label(face, "ComeBack", "BASKET_COME_BACK", TextStyle.Lead, new(780, 60), new(0, -268)).SceneObject;
        view._collectButton = ui.MainButton(face, "CollectButton", "GENERIC_COLLECT", at: s_button);
    }

    /// <summary>
    /// The x offset is relative to the layout: 0 centres a lone reward, and -150 makes room for a
    /// second.
    /// </summary>
    private static UICurrencyFXedComponent AddDailyReward(UiBuilder ui, SceneObject layout, float x)
    {
        SceneObject reward = ui.Object(layout, "Daily", new(180, 206), new(x, 0));
        return reward.Add<UICurrencyFXedComponent>(display =>
        {
            display._genericRewardItem = ui.TurningIcon(reward, "Icon", 150, new(0, 28));
            display._number = ui.Value(reward, "Amount", "", TextStyle.Amount with { Size = 56 }, new(180, 78), new(0, -75));
        });
    }
}
