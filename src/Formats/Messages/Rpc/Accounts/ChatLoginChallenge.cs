using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

[Message]
public partial class ChatLoginChallenge : CommandBase
{
    [Field(1)] public string? Uuid { get; set; }
}
