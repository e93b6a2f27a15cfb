using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc;

/// <summary>Asks whether the server wants the game to restart.</summary>
public sealed class CheckForRestartCommand : RpcCommand<CheckForRestart>;
