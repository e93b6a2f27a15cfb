using Tilewind.App.Messages;

namespace Tilewind.Meta.Social;

/// <summary>Something new lies in the inbox; brings its time and what another player did.</summary>
[PooledMessage]
public sealed class NewInboxItemEvent : Message<long, UserActionType>;
