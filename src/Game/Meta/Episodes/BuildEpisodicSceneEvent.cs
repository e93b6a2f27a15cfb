using Tilewind.App.Messages;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>
/// Asks for the construction view. <c>Arg0</c> is the scene's uid, <c>Arg1</c> is true if the travel journal asks, and
/// <c>Arg2</c> is the screen on which the journal was opened. Leaving the view returns there if it is an event's side map.
/// </summary>
[PooledMessage]
public sealed class BuildEpisodicSceneEvent : Message<string, bool, ScreenType>;
