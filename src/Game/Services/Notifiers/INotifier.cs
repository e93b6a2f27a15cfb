namespace Tilewind.Services.Notifiers;

/// <summary>A count that a feature sets.</summary>
public interface INotifier : INotifierStatus
{
    /// <summary>Sets both counts. For a plain count, pass <see cref="BaseNotifier.NoReward"/> as the reward.</summary>
    void SetNotifier(int status, int reward);

    void IncrementNotifier();

    /// <summary>Does nothing at 0.</summary>
    void DecrementNotifier();

    void ResetNotifier();

    void INotifierStatus.ResetNotifiersActions()
    {
    }
}
