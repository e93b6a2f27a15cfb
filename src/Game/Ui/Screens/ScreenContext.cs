using Tilewind.App.Contexts;

namespace Tilewind.Ui.Screens;

/// <summary>The services of one screen.</summary>
public sealed class ScreenContext : EngineContext;
