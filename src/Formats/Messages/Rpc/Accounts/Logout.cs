using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

/// <summary>Reports that the game restarts itself.</summary>
[Message]
public partial class Logout : CommandBase
{
    /// <summary>Always absent.</summary>
    [Field(1)] public string? SessionId { get; set; }
}
