namespace Tilewind.App.Messages;

/// <summary>A message that waits for its time.</summary>
public interface IEventTriggerData
{
    double RemainingTime { get; set; }

    T? GetEvent<T>()
        where T : class, IEvent;

    Type? Type { get; }

    object Sender { get; }
}
