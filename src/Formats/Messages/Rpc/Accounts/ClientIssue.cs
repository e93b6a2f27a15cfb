using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

/// <summary>Reports that something is wrong on the client.</summary>
[Message]
public partial class ClientIssue : CommandBase
{
    [Field(1)] public string? Message { get; set; }
}
