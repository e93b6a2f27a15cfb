/*
 * Adds up the counts of the notifiers it depends on and reports when a sum changes. An event of a
 * dependency leads to CheckForStatusUpdate, which sums again and raises this object's own event. A
 * change thereby climbs through nested aggregators up to the outermost one.
 */
namespace Tilewind.Services.Notifiers;

/// <summary>The sum of other notifiers, for a button that leads to them. Aggregators can be nested.</summary>
public class BaseNotifierAggregator : INotifierStatus
{
    private readonly List<INotifierStatus> _dependentNotifiers = [];
    private (int Status, int RewardStatus) _reported;

    public BaseNotifierAggregator(params ReadOnlySpan<INotifierStatus> dependencies)
    {
        foreach (INotifierStatus notifier in dependencies)
            AddDependency(notifier);
    }

    public event Action? StatusUpdated;

    public void AddDependency(INotifierStatus notifier)
    {
        // A second subscription would also make the notifier count twice in both sums.
        if (_dependentNotifiers.Contains(notifier))
            return;

        _dependentNotifiers.Add(notifier);
        notifier.StatusUpdated += CheckForStatusUpdate;
    }

    public virtual int GetStatus() => _dependentNotifiers.Sum(static notifier => notifier.GetStatus());

    public int GetRewardStatus() => _dependentNotifiers.Sum(static notifier => notifier.GetRewardStatus());

    public void CheckForStatusUpdate()
    {
        (int Status, int RewardStatus) current = (GetStatus(), GetRewardStatus());
        if (current == _reported)
            return;

        // Stored before the event is raised, so that a listener that calls back into this method
        // finds nothing new and does not set off a loop.
        _reported = current;
        StatusUpdated?.Invoke();
    }

    /// <summary>
    /// The dependencies stay in the list, so the sums can still be read, but their changes are no
    /// longer passed on.
    /// </summary>
    public void ResetNotifiersActions()
    {
        foreach (INotifierStatus notifier in _dependentNotifiers)
            notifier.StatusUpdated -= CheckForStatusUpdate;
    }
}
