using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Screens;

namespace Tilewind.Debug;

/// <summary>The game's interface to the debug tools, which only a developer's build contains.</summary>
internal interface IDebugTools
{
    /// <summary>Whether forced wins may be recorded too.</summary>
    bool RecordsForcedWins { get; }

    void RegisterScreens(IScreenRegisterer screens);

    /// <summary>Creates the console and registers it in the start-up context.</summary>
    void AddConsole(IIncrementalContext context);

    /// <summary>Creates the HUD's panel and its handle in <paramref name="area"/>.</summary>
    IDebugHudPanel AddHudPanel(SceneObject area);

    /// <summary>Gives a level, an event's button or a modal its debug controls, or resets the ones that it has.</summary>
    void Attach(Component host, IContext context);
}
