using Tilewind.App.Messages;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>
/// Asks for the construction view. <c>Arg0</c> is the scene's uid, <c>Arg1</c> is true if the travel journal asks, and
/// <c>Arg2</c> is the screen that was current at the tap.
/// </summary>
[PooledMessage]
public sealed class BuildEpisodicSceneEvent : Message<string, bool, ScreenType>;
