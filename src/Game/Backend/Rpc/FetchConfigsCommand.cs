namespace Tilewind.Backend.Rpc;

/// <summary>Asks, while the game is played, for configuration that is known to have changed.</summary>
public sealed class FetchConfigsCommand : ConfigsCommand;
