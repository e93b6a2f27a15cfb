using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Store;

/// <summary>Knows which promotions are active.</summary>
public class PromotionManager
{
    private readonly List<Task> _promotionsToPreload = [];

    /// <summary>The loads of what active promotions show. The list is used again by the next call.</summary>
    public virtual IReadOnlyList<Task> GetPromotionsToPreloadLoad(string screenName, ScreenType screenType)
    {
        _promotionsToPreload.Clear();
        return _promotionsToPreload;
    }
}
