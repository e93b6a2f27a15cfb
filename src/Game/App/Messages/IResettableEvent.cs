namespace Tilewind.App.Messages;

/// <summary>A message that is emptied each time it is taken for use.</summary>
public interface IResettableEvent : IEvent
{
    void Reset();
}
