namespace Tilewind.App.Messages;

/// <summary>A delayed message that has not been sent yet.</summary>
public interface IEventTriggerData
{
    double RemainingTime { get; set; }

    T? GetEvent<T>()
        where T : class, IEvent;

    Type? Type { get; }

    object Sender { get; }
}
