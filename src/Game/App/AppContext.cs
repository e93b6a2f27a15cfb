using Tilewind.App.Contexts;

namespace Tilewind.App;

/// <summary>The services of the running game. They end with the player's session.</summary>
public sealed class AppContext : EngineContext;
