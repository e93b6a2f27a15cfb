using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc;

/// <summary>Fetches the rewards that an operator has granted.</summary>
public sealed class FetchAdminGiftsCommand : RpcCommand<FetchAdminGifts>;
