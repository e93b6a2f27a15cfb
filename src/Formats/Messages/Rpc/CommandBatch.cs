using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc;

/// <summary>All commands of one request, or their answers.</summary>
[Message]
public partial class CommandBatch : CommandBase
{
    /// <summary>The commands, by the name of the class that queued them. Each answer comes back under the same name.</summary>
    [Field(1), Pairs] public Dictionary<string, CommandBase?>? Commands { get; set; }

    /// <summary>Set in requests only.</summary>
    [Field(2)] public Payload? Payload { get; set; }
}
