/*
 * Listens for BoosterSpentEvent between InitializeByContext and ReleaseByContext and logs the
 * spending of one unit for each message.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels.Boosters;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Services.Analytics;

/// <summary>Reports every booster that is used in a level as a <see cref="CurrencyFlowEvent"/>.</summary>
public sealed class AnalyticsInventoryMonitor : IContextInitializable, IContextReleasable
{
    private IEventDispatcher? _eventDispatcher;

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removing the handler first keeps a repeated initialisation from registering it twice and
        // reporting each booster twice.
        _eventDispatcher.RemoveListener<BoosterSpentEvent>(OnBoosterSpent);
        _eventDispatcher.AddListener<BoosterSpentEvent>(OnBoosterSpent);
    }

    public void ReleaseByContext(IContext context) => _eventDispatcher?.RemoveListener<BoosterSpentEvent>(OnBoosterSpent);

    /// <summary>
    /// The message holds the currency in Arg0, the family in Arg1 and the category in Arg2.
    /// </summary>
    private void OnBoosterSpent(BoosterSpentEvent message) => Analytics.LogEvent(new CurrencyFlowEvent(
        category: message.Arg2, family: message.Arg1, item: "1", nameof(TransactionType.Spend), currencyName: message.Arg0, 1));
}
