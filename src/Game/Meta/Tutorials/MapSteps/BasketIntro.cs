/*
 * Waits on the map for the level's effects and the bottom bar, then points at the icon and clicks
 * it on the player's behalf. Either of two promotions counts as active, and the setup uses the
 * same test to start the lesson.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the HUD icon of the basket promotion, and opens the promotion on the player's tap.</summary>
public sealed class BasketIntro : PointingStep
{
    public static bool IsPromotionActive(IContext context)
    {
        var promotions = context.Resolve<PromotionManager>();
        return promotions.IsActive("promo_baskets_nonpayer") || promotions.IsActive("promo_baskets_payer");
    }

    public override void Setup()
    {
        base.Setup();
        AddSubstep(WaitForTheLevelFXSequenceCompleted, SubstepFlags.BlocksPopups, IsNotMapScreen);
        AddSubstep(WaitForBottomBarReady, SubstepFlags.HoldsMap, IsNotMapScreen);
        AddSubstep(Point, SubstepFlags.HoldsMap, IsNotMapScreen);
        AddSubstep(body: null);
    }

    private IEnumerator Point()
    {
        // Asked again although the setup has checked it, because the promotion can end during the
        // substeps before this one.
        if (!IsPromotionActive(Context))
        {
            QzvDebug.LogWarning(LogCat.Tutorial, "No basket active promotion, not supported by basket tutorial");
            yield break;
        }

        if (PointAt(TutorialElements.PromoBasket) is not { } icon)
            yield break;

        // A basket modal that shows or queues by itself ends the wait as well. It is then hidden
        // with the others, and the icon's click opens the promotion.
        yield return Wait.Until(() => IsTapped || ModalsManager.IsShowingOrQueued(ModalsType.Basket));
        Release();
        ModalsManager.HideAllModals();
        InvokeButtonClick(icon);
    }
}
