using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

[Message]
public partial class FetchAdminGifts : CommandBase
{
    // Answer
    [Field(100)] public Dictionary<string, int>? AdminGifts { get; set; }
}
