namespace Tilewind.App.Messages;

/// <summary>A method that hears messages as long as its object exists.</summary>
public interface IMessageListener : IDisposable
{
    bool IsAlive { get; }

    bool EqualsDelegate(Delegate listener);

    object? Target { get; }
}
