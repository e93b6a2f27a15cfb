using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

[Message]
public partial class SyncSaveGame : CommandBase
{
    [Field(1)] public byte[]? Data { get; set; }
    [Field(2)] public string? UserId { get; set; }
    [Field(3)] public string? FacebookId { get; set; }
    [Field(4)] public string? OldUserId { get; set; }
}
