using Tilewind.App.Messages;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>Shows a scene again. Brings its id, whether the travel journal asked, and the screen it asked from.</summary>
[PooledMessage]
public sealed class ViewEpisodicSceneEvent : Message<string, bool, ScreenType>;
