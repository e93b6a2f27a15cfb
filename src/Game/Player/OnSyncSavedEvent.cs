using Tilewind.App.Messages;

namespace Tilewind.Player;

/// <summary>The game was saved in one go.</summary>
[PooledMessage]
public sealed class OnSyncSavedEvent : Message;
