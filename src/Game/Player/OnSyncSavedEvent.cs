using Tilewind.App.Messages;

namespace Tilewind.Player;

/// <summary>Sent after the game has been saved synchronously.</summary>
[PooledMessage]
public sealed class OnSyncSavedEvent : Message;
