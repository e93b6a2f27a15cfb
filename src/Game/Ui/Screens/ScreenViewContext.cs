using Tilewind.App.Contexts;

namespace Tilewind.Ui.Screens;

/// <summary>The services of one screen's view.</summary>
public sealed class ScreenViewContext : EngineContext;
