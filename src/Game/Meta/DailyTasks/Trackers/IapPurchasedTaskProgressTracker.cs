/*
 * Adds one for each purchase message, whatever was bought, and sends the player to the store's
 * regular category instead of a level.
 */
using Tilewind.Meta.Store;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class IapPurchasedTaskProgressTracker : MessageTaskProgressTracker<IapPurchasedEvent>
{
    public override string TaskType => "IapPurchased";

    public override void OnFlowRequested() => Context.Resolve<IModalsBuilder>()
        .CreateModalView<StoreModalController>(ModalsType.Store)!
        .Show(StoreCategory.Regular, ShowMode.Immediate);
}
