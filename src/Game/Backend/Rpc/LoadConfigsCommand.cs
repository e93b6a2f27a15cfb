namespace Tilewind.Backend.Rpc;

/// <summary>Asks for newer configuration at the start, and whenever the game logs in again.</summary>
public sealed class LoadConfigsCommand : ConfigsCommand;
