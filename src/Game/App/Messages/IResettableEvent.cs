namespace Tilewind.App.Messages;

/// <summary>A message that is reset each time it is taken from its pool.</summary>
public interface IResettableEvent : IEvent
{
    void Reset();
}
