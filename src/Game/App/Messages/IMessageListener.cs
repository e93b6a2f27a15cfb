namespace Tilewind.App.Messages;

/// <summary>A listener method that receives messages as long as its object is alive.</summary>
public interface IMessageListener : IDisposable
{
    bool IsAlive { get; }

    bool EqualsDelegate(Delegate listener);

    object? Target { get; }
}
