/*
 * Answers questions about promotions as if there were none: no promotion is active, shown or
 * bought from, and the lists come back empty. No call changes an answer, since Refresh and
 * ResetTracking do nothing and the one field is a list that stays empty.
 */
using Tilewind.Meta.Promotions;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Store;

/// <summary>Knows which promotions are active.</summary>
public class PromotionManager
{
    private readonly List<Task> _promotionsToPreload = [];

    /// <summary>The loads of what active promotions show. The list is used again by the next call.</summary>
    public virtual IReadOnlyList<Task> GetPromotionsToPreloadLoad(string screenName, ScreenType screenType)
    {
        // The same list is handed out on each call, so a caller that wants to keep a result must
        // copy it.
        _promotionsToPreload.Clear();
        return _promotionsToPreload;
    }

    public void ResetTracking()
    {
    }

    public void Refresh()
    {
    }

    /// <summary>
    /// Completes at once, within the call, so a flow that waits for the modal goes on.
    /// </summary>
    public void ShowPromotionModal(string promotionUid, bool showInactive, Action? onComplete) => onComplete?.Invoke();

    public double GetPromotionActivationTime(string promotionUid) => double.MaxValue;

    public bool IsSurveyAnswered(string surveyUid) => false;

    public bool IsPromotionInteracted(string promotionInteractionParameter) => false;

    public bool WasActive(string promotionUid) => false;

    public bool IsActive(string promotionUid) => false;

    public bool WasActiveInCurrentCycle(string promotionUid) => false;

    public bool WasActiveWithNameStartingFrom(string promotionUidPrefix) => false;

    public int PromotionShowedCountThisSession(string promotionUid) => 0;

    /// <summary>
    /// True for any uid here, because the count is 0 and 0 &lt; 1.
    /// </summary>
    public bool IsPromotionNotShownThisSession(string promotionUid) => PromotionShowedCountThisSession(promotionUid) < 1;

    public int PromotionShowedCountTotal(string promotionUid) => 0;

    public int TotalPromotionsShowedCountThisSession() => 0;

    /// <summary>
    /// No real count is -1, so it can be told from 0 sessions.
    /// </summary>
    public int GetNumberOfSessionsSinceLastShown(string promotionUid) => -1;

    /// <summary>
    /// The largest int, so a check for a minimum time since the last showing passes.
    /// </summary>
    public int TimeSinceLastShown(string promotionUid) => int.MaxValue;

    public bool IsCountryTier(string tier) => false;

    public bool HasPurchasedWithinPromotion(string iapUid, string promotionUid) => false;

    public bool HasNotPurchasedWithinPromotion(string iapUid, string promotionUid) => false;

    public bool HasIapPromotions() => false;

    public IReadOnlyList<Promotion> GetActivePromotionsWithIap() => [];
}
