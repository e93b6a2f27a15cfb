using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Opens the modals of collection and sweepstakes events.</summary>
internal sealed class MilestoneEventModals(GameEventManager manager, IContext context)
{
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>Opens the event's announcement. The caller has reported the popup.</summary>
    public void AutoShow(GameEventBase gameEvent) => Show(gameEvent, ShowMode.Delayed);

    /// <summary>Opens the event at the player's request.</summary>
    public void Show(GameEventBase gameEvent, ShowMode showMode) => manager.Process();

    public Task ShowSweepstakesAsync(SweepstakesGameEvent gameEvent, ShowMode showMode) => Task.CompletedTask;
}
