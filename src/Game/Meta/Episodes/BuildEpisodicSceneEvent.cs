using Tilewind.App.Messages;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>Goes to a scene to build it. Brings its id, whether the travel journal asked, and the screen it asked from.</summary>
[PooledMessage]
public sealed class BuildEpisodicSceneEvent : Message<string, bool, ScreenType>;
