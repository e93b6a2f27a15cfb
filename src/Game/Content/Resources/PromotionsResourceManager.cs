/*
 * Feeds the base class's wait with the load tasks that PromotionManager returns for a screen; the
 * manager is resolved in InitializeByContext, so that has to run before GetTasks.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Promotions;
using Tilewind.Ui.Screens;

namespace Tilewind.Content.Resources;

/// <summary>Preloads the assets of promotions for the next screen.</summary>
public sealed class PromotionsResourceManager : PreloadTasksResourceManager, IContextInitializable
{
    private PromotionManager _promotionManager = null!;

    public void InitializeByContext(IContext context) => _promotionManager = context.Resolve<PromotionManager>();

    protected override IReadOnlyList<Task> GetTasks(string screenName, ScreenType screenType) =>
        _promotionManager.GetPromotionsToPreloadLoad(screenName, screenType);
}
