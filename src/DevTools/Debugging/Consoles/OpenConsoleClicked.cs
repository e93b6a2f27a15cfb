using Tilewind.App.Messages;

namespace Tilewind.DevTools.Debugging.Consoles;

/// <summary>Shows or hides the console.</summary>
internal sealed class OpenConsoleClicked : Message;
