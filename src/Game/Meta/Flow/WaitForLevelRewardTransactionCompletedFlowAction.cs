/*
 * Holds the flow while a transaction blocks modals or the HUD is blocked by something else. An
 * interruption message sets a flag that overrides both conditions and stays set until Reset.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Flow;

/// <summary>Waits until all rewards have landed, or until <see cref="LevelRewardInterruptionEvent"/> is sent.</summary>
public sealed class WaitForLevelRewardTransactionCompletedFlowAction : FlowAction
{
    private readonly IGenericModalsBlocker _genericModalsBlocker;
    private readonly IEventDispatcher _eventDispatcher;
    private readonly GenericHudManager _genericHudManager;
    private bool _rewardInterrupted;

    public WaitForLevelRewardTransactionCompletedFlowAction(IContext context)
    {
        _genericModalsBlocker = context.Resolve<IGenericModalsBlocker>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Listening starts at construction, so an interruption sent before Execute also counts and
        // lets the step pass without waiting.
        _eventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnInterrupted);
    }

    private bool IsTransactionCompleted => _rewardInterrupted
        || !(_genericModalsBlocker.IsBlockedBy(GenericModalsBlocker.BlockingReason.Transaction)
        || _genericHudManager.IsBlockedByOther);

    /// <summary>
    /// Needed before the action is run again, or an old interruption would skip the new wait.
    /// </summary>
    public override void Reset() => _rewardInterrupted = false;

    public override IEnumerator Execute(Action? breakCallback)
    {
        if (!IsTransactionCompleted)
            yield return Wait.Until(() => IsTransactionCompleted);
    }

    public override void Destroy()
    {
        base.Destroy();
        // Pairs with the registration in the constructor; without it the dispatcher would go on
        // calling this action.
        _eventDispatcher.RemoveListener<LevelRewardInterruptionEvent>(OnInterrupted);
    }

    private void OnInterrupted(LevelRewardInterruptionEvent message) => _rewardInterrupted = true;
}
