using Tilewind.App.Messages;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>
/// Asks for the replay of a finished scene. <c>Arg0</c> is the scene's uid, <c>Arg1</c> is true if the travel journal asks,
/// and <c>Arg2</c> is the screen on which the journal was opened. Leaving the replay returns there if it is a side map.
/// </summary>
[PooledMessage]
public sealed class ViewEpisodicSceneEvent : Message<string, bool, ScreenType>;
