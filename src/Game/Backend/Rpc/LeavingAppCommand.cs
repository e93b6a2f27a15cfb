using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc;

/// <summary>Tells the server that the game goes to the background.</summary>
public sealed class LeavingAppCommand : RpcCommand<LeavingApp>;
