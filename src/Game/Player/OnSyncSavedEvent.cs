using Tilewind.App.Messages;

namespace Tilewind.Player;

/// <summary>The game was saved in one go.</summary>
public sealed class OnSyncSavedEvent : Message;
