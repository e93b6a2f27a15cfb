/*
 * Turns the promotion manager's close callback into a task that a caller can await.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Promotions;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>
/// Opens the promotion "promotion_uid", with "show_inactive" also an inactive one, and completes when it is closed.
/// </summary>
public sealed class ShowPromotionAction : ISimpleAction
{
    public Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (actionParams.Find("promotion_uid") is not { } promotionUid)
        {
            QzvDebug.LogError(
                LogCat.SimpleAction, "Couldn't open promotions modal because promotion_uid wasn't specified in simple action");
            return Task.CompletedTask;
        }

        // Missing or unreadable text counts as false: "True" switches it on, "1" does not.
        bool showInactive = bool.TryParse(actionParams.Find("show_inactive"), out bool value) && value;
        var closed = new TaskCompletionSource();
        // The returned task completes through this callback, not when the manager's own task ends.
        // TrySetResult lets a repeated callback pass without an exception.
        context.Resolve<PromotionManager>().ShowPromotionModal(promotionUid, showInactive, () => closed.TrySetResult()).Forget();
        return closed.Task;
    }
}
