/*
 * Acts on one event received from another player.
 */
using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

public interface IPlayerComEventHandler
{
    void HandleEvent(PlayerComEventBase playerComEvent);
}
