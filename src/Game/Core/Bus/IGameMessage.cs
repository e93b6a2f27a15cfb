namespace Tilewind.Core.Bus;

public interface IGameMessage
{
    /// <summary>False for a message that is not worth delivering.</summary>
    bool IsValid();
}
