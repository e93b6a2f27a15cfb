/*
 * Receives messages as the interface type, so an implementation must test their class.
 */
namespace Tilewind.Core.Bus;

public interface IGameMessageListener
{
    void OnMessage(IGameMessage message);
}
