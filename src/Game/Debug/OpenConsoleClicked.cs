using Tilewind.App.Messages;

namespace Tilewind.Debug;

/// <summary>Shows or hides the console.</summary>
[PooledMessage]
public sealed class OpenConsoleClicked : Message;
